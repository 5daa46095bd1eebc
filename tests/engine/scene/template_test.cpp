/*
 * Checks how template files turn into objects: references in lists and records, parts that have to
 * be made, objects based on another template, embedded JSON and the places named in errors. Armour
 * has one field for each way of referring to something. InstanceOf writes a file, reads it as a
 * template and returns a copy, which the tests compare with the tree in the file; for broken files
 * they look at the message instead.
 */
#include "engine/scene/template.h"

#include <gmock/gmock.h>

#include "engine/collision/collider.h"
#include "engine/resources/embedded_json.h"
#include "engine/scene/component_names.h"
#include "engine/scene/field_list.h"
#include "engine/scene/layers.h"
#include "engine/ui/panel.h"
#include "engine/ui/pictures/box.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Refers to others in all the ways there are.
class Armour : public Component {
 public:
  static constexpr std::string_view TypeName = "Test.Armour";

  struct Plate {
    float weight = 1;
    Ref<Collider> collider;

    void Members(MemberList& members) {
      members("weight", weight);
      members("collider", collider);
    }
  };

  void Fields(FieldList& fields) override {
    fields("plates", plates);
    fields("bones", bones);
    fields("plan", plan);
    // Three parts are made if the file lists none. A list in the file sets its own length, so two
    // names give two stars.
    fields.Parts("stars", stars, 3);
    fields.Part("lb_name", name);
  }

  std::vector<Plate> plates;
  std::vector<Ref<SceneObject>> bones;
  EmbeddedJson plan;
  std::vector<Ref<Sprite>> stars;
  Ref<Label> name;
};

class TemplateTest : public ApplicationTest {
 protected:
  TemplateTest() {
    NameComponent<Armour>();
    // Templates name their layer, and a name that isn't defined is an error.
    Layers::Current().Define({"Interface"});
  }

  // The file always has the same name, so every complaint about the given content must mention
  // 'Test'.
  SceneObject& InstanceOf(const std::string& content) {
    original = nullptr;  // a resource that is in use isn't read again
    WriteAsset("Test.template", content);
    original = Resources::Current().Require<Template>("Test");
    return Instantiate(original->Root());
  }

  std::shared_ptr<Template> original;
};

std::vector<std::string> NamesOf(const std::vector<Ref<Sprite>>& parts) {
  std::vector<std::string> names;
  for (const Ref<Sprite>& part : parts) names.push_back(part->Object().name);
  return names;
}

TEST_F(TemplateTest, ReferencesInListsAndRecordsPointIntoTheCopy) {
  // A reference is a name or a path such as 'arm/hand', and it can name the root itself, as 'hero'
  // does. For a field of type Collider it finds the box or sphere on that object.
  SceneObject& copy = InstanceOf(R"({
    'name': 'hero',
    'components': {'Test.Armour': {
      'plates': [{'collider': 'chest'}, {'weight': 3, 'collider': 'arm/hand'}, {}],
      'bones': ['arm', 'hero', 'chest']
    }},
    'children': [
      {'name': 'chest', 'components': {'Collision.BoxCollider': {'size': [1, 2, 3]}}},
      {'name': 'arm', 'children': [{'name': 'hand', 'components': {'Collision.SphereCollider': {}}}]}
    ]
  })");
  const auto& armour = copy.Require<Armour>();
  ASSERT_EQ(armour.plates.size(), 3u);
  EXPECT_EQ(armour.plates[0].collider.Get(), copy.FindChild("chest")->Find<BoxCollider>());
  EXPECT_EQ(armour.plates[1].collider.Get(), copy.FindDescendant("hand")->Find<SphereCollider>());
  EXPECT_EQ(armour.plates[1].weight, 3);
  EXPECT_FALSE(armour.plates[2].collider);
  EXPECT_THAT(armour.bones, ElementsAre(copy.FindChild("arm"), &copy, copy.FindChild("chest")));

  // What lies outside the copied tree stays what it was.
  SceneObject& arm = *copy.FindChild("arm");
  arm.Add<Armour>().bones = {Ref(copy), Ref(arm)};
  SceneObject& second = Instantiate(arm);
  // Of the two bones only arm belongs to what is copied here, so it becomes second, while the hero
  // stays the one from before.
  EXPECT_THAT(second.Require<Armour>().bones, ElementsAre(&copy, &second));
}

TEST_F(TemplateTest, MissingPartsAreMadeAndDoNotLieOnOneAnother) {
  SceneObject& copy = InstanceOf("{'components': {'Test.Armour': {}}}");
  const auto& armour = copy.Require<Armour>();
  EXPECT_THAT(NamesOf(armour.stars), ElementsAre("stars1", "stars2", "stars3"));
  // Compares each pair of children once. Two boxes are apart if one begins where the other ends or
  // above it, so touching edges are allowed.
  for (std::size_t i = 0; i < copy.ChildCount(); ++i) {
    const Box box = BoxOfAll(copy.Child(i), nullptr);
    for (std::size_t k = 0; k < i; ++k) {
      const Box other = BoxOfAll(copy.Child(k), nullptr);
      EXPECT_TRUE(box.low.y >= other.high.y || other.low.y >= box.high.y);
    }
  }

  const auto& listed = InstanceOf(R"({
    'components': {'Test.Armour': {'stars': ['left', 'right'], 'lb_name': 'right/label'}},
    'children': [{'name': 'left'}, {'name': 'right', 'children': [{'name': 'label'}]}]
  })")
                           .Require<Armour>();
  // The names come from the file, and no stars1 to stars3 are made beside them.
  EXPECT_THAT(NamesOf(listed.stars), ElementsAre("left", "right"));
  EXPECT_EQ(listed.name->Object().Parent(), &listed.stars[1]->Object());
}

TEST_F(TemplateTest, AnObjectCanBeACopyOfAnotherTemplateWithChanges) {
  WriteAsset("Button.template", R"({
    'name': 'button', 'position': [1, 2, 3],
    'components': {'UI.Button': {'size': [300, 80]}, 'UI.Panel': {'enabled': false}},
    'children': [
      {'name': 'face', 'components': {'UI.Texture': {'anchorTarget': 'button'}}},
      {'name': 'label', 'components': {'UI.Label': {'size': [280, 60], 'fontSize': 30}}}
    ]
  })");
  // A child with a name that the other template has changes that child, and one with a new name is
  // added. Fields that aren't mentioned keep the values of the other template.
  SceneObject& menu = InstanceOf(R"({
    'layer': 'Interface',
    'children': [
      {'template': 'Button', 'name': 'btn_play'},
      {
        'template': 'Button', 'name': 'btn_quit', 'position': [5, 6],
        'components': {'UI.Button': {'depth': 4}, 'UI.Panel': {'enabled': true}},
        'children': [
          {'name': 'label', 'active': false, 'components': {'UI.Label': {'fontSize': 20}}},
          {'name': 'badge'}
        ]
      }
    ]
  })");
  const SceneObject& play = *menu.FindChild("btn_play");
  const SceneObject& quit = *menu.FindChild("btn_quit");
  EXPECT_EQ(play.transform.LocalPosition(), glm::vec3(1, 2, 3));
  // Only two values are given, so z stays 3 as in Button.
  EXPECT_EQ(quit.transform.LocalPosition(), glm::vec3(5, 6, 3));
  // The layer is set on the menu alone and passes down to objects that come from the other
  // template.
  EXPECT_EQ(quit.FindDescendant("label")->Layer(), menu.Layer());
  // Otherwise the check above would also hold if the layer had been ignored and both were on
  // Default.
  EXPECT_NE(menu.Layer(), 0);

  EXPECT_EQ(play.Require<Widget>().size, glm::vec2(300, 80));
  EXPECT_EQ(quit.Require<Widget>().size, glm::vec2(300, 80));
  EXPECT_EQ(quit.Require<Widget>().depth, 4);
  EXPECT_FALSE(play.Require<Panel>().IsRunning());
  EXPECT_TRUE(quit.Require<Panel>().IsRunning());
  // The file says 'button', but this copy goes by the name of btn_quit. The reference follows the
  // object and not its name.
  EXPECT_EQ(quit.FindChild("face")->Require<Widget>().anchorTarget.Get(), &quit);

  // These are face, label and badge: the label was changed, not added a second time.
  EXPECT_EQ(quit.ChildCount(), 3u);
  const SceneObject& label = *quit.FindChild("label");
  EXPECT_FALSE(label.IsActive());
  EXPECT_EQ(label.Require<Label>().fontSize, 20);
  EXPECT_EQ(label.Require<Label>().size, glm::vec2(280, 60));
  EXPECT_EQ(play.FindChild("label")->Require<Label>().fontSize, 30);
}

TEST_F(TemplateTest, EmbeddedJsonIsPlainOrInLinesAndItsErrorsHaveAPlace) {
  using Numbers = std::vector<int>;
  const auto plan = [&](const std::string& json) {
    return InstanceOf("{'components': {'Test.Armour': {\n 'plan': " + json + "}}}").Require<Armour>().plan;
  };
  EXPECT_EQ(plan("[1, 2]").Read<Numbers>(), Numbers({1, 2}));
  // The lines are joined with nothing between them: '[1,', '2' and '3]' make [1,23], hence 23 and
  // not 2 and 3.
  EXPECT_EQ(plan("['[1,', '2', '3]']").Read<Numbers>(), Numbers({1, 23}));
  EXPECT_TRUE(plan("[]").IsEmpty());
  // A plan that was never given reads as an empty value instead of failing.
  EXPECT_EQ(EmbeddedJson().Read<Numbers>(), Numbers());

  const std::pair<const char*, const char*> broken[] = {
      {"[1,\n 'x']", "resource 'Test' is broken: Line 3, column 2: expected an integer, found a text 'x'"},
      {"['[1,']", "resource 'Test' is broken: Line 1"},
  };
  for (const auto& [json, complaint] : broken) {
    // Stays outside the try block because the template itself is read without complaint; the
    // content is checked only when Read asks for a type.
    const EmbeddedJson read = plan(json);
    try {
      read.Read<Numbers>();
      ADD_FAILURE() << json;
    } catch (const JsonException& failure) {
      EXPECT_THAT(failure.Message(), HasSubstr(complaint));
    }
  }
}

TEST_F(TemplateTest, ErrorsNameFileAndPlace) {
  WriteAsset("Bad.template", "{'components': {'UI.Label': {\n  'fontsize': 3}}}");
  // Columns point at the value, not at the key: in {'childs': []} the bracket is the 12th
  // character. If the other template is the broken one, the message gives both places, that of the
  // reference in Test and that of the mistake in Bad.
  const std::pair<const char*, const char*> cases[] = {
      {"{'childs': []}", "Line 1, column 12: \"childs\": unknown here, where there can be: template, name"},
      {"{'position': [1]}", "\"position\": expected 3 values"},
      {"{'components': {'UI.Label': {'anchors': {'lft': [0, 0]}}}}", "\"lft\": unknown here"},
      {"{'components': {'Test.Armour': {'bones': ['x',\n'nowhere']}}, 'children': [{'name': 'x'}]}",
       "Line 2, column 1: There is no object 'nowhere'"},
      {"{'components': {'Test.Armour': {'lb_name': 'lable'}}, 'children': [{'name': 'label'}]}",
       "There is no object 'lable'"},
      {"{'name': 'x', 'components': {'Test.Armour': {'plates': [{'collider': 'x'}]}}}", "found a text 'x'"},
      {"{'children': [\n{'template': 'Nowhere'}]}", "Line 2, column 14: \"template\": There is no resource"},
      {"{'template': 'Bad'}",
       "column 14: \"template\": Resource 'Bad' is broken: Line 2, column 15: \"fontsize\": unknown here"},
      {"{'template': 'Test'}", "needs itself"},
  };
  for (const auto& [content, complaint] : cases) {
    try {
      InstanceOf(content);
      ADD_FAILURE() << content;
    } catch (const Exception& failure) {
      EXPECT_THAT(failure.Message(),
                  testing::AllOf(HasSubstr("'Test' is broken: Line"), HasSubstr(complaint)));
    }
  }
}

}  // namespace
}  // namespace Engine
