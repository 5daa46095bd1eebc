/*
 * Checks the life of objects and components: the order of their hooks, their destruction, scenes
 * that follow or join one another, and copies of templates. Some components write what they hear
 * into one list, others run a function given by the test inside a hook, so that the tree changes
 * while it is being walked. A test builds a tree or loads a scene, runs frames and compares the
 * list with the order it expects.
 */
#include <gmock/gmock.h>

#include "engine/core/per_application.h"
#include "engine/scene/component_names.h"
#include "engine/scene/field_list.h"
#include "engine/scene/template.h"
#include "engine/tasks/promise.h"
#include "engine/tasks/task_runner.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Witness and the Watch task both write here. The list outlives a single test, so the fixture
// empties it before each one.
std::vector<std::string> heard;

// Writes down every hook that it hears.
class Witness : public Component {
 public:
  static constexpr std::string_view TypeName = "Test.Witness";

  void Fields(FieldList& fields) override { fields("reports", reports); }

  void OnCreated() override { Note("created"); }
  void OnEnabled() override { Note("enabled"); }
  void OnStarted() override { Note("started"); }
  void Update() override { Note("update"); }
  void LateUpdate() override { Note("late update"); }
  void OnDisabled() override { Note("disabled"); }
  void OnDestroyed() override { Note("destroyed"); }
  void OnApplicationPause() override { Note("pause"); }
  void OnApplicationResume() override { Note("resume"); }
  void OnApplicationQuit() override { Note("quit"); }

  bool reports = true;

 private:
  void Note(const char* what) const {
    if (reports) heard.push_back(Object().name + " " + what);
  }
};

class SceneTest : public ApplicationTest {
 protected:
  SceneTest() {
    heard.clear();
    // Scene and template files refer to a component by its TypeName, so it has to be named before
    // such a file is read.
    NameComponent<Witness>();
  }

  // Leaves an empty list behind, so each check sees only what came since the last call. A call
  // whose result is dropped serves to forget what the preparations have caused.
  static std::vector<std::string> Heard() { return std::exchange(heard, {}); }
};

// Has no end of its own. It goes through the reference anew in every frame, so once the object is
// gone the access throws, and that ends the task.
Task Watch(Ref<SceneObject> object) {
  for (;;) {
    heard.push_back("task sees " + object->name);
    co_await NextFrame();
  }
}

TEST_F(SceneTest, EveryHookComesInThePromisedOrder) {
  WriteAsset("Scenes/First.scene", R"([{'name': 'hero', 'components': {'Test.Witness': {}},
                                        'children': [{'name': 'sword', 'components': {'Test.Witness': {}}}]}])");
  WriteAsset("Scenes/Second.scene", R"([{'name': 'map', 'components': {'Test.Witness': {}}}])");
  SceneManager& scenes = SceneManager::Current();

  scenes.Load("First");
  // Load only asks for the change. The next frame carries it out, so no hook has run yet.
  EXPECT_THAT(Heard(), IsEmpty());
  RunFrames(1);
  // Created and enabled come object by object, the parent before its child. Started, update and
  // late update each pass through all objects before the next of them begins.
  EXPECT_THAT(Heard(), ElementsAre("hero created", "hero enabled", "sword created", "sword enabled",
                                   "hero started", "sword started", "hero update", "sword update",
                                   "hero late update", "sword late update"));

  SceneObject& hero = *scenes.FindObject("hero");
  hero.SetActive(false);
  // Hiding what is hidden already must not be heard again, and the frame that follows must not
  // update a hidden object or its children.
  hero.SetActive(false);
  RunFrames(1);
  hero.SetActive(true);
  EXPECT_THAT(Heard(), ElementsAre("hero disabled", "sword disabled", "hero enabled", "sword enabled"));

  app->Pause();
  app->Resume();
  EXPECT_THAT(Heard(), ElementsAre("hero pause", "sword pause", "hero resume", "sword resume"));

  scenes.Load("Second");
  RunFrames(1);
  // The old scene is disabled as a whole, then destroyed as a whole, before the first object of
  // the new one is created. The new objects get their first update within the same frame.
  EXPECT_THAT(Heard(),
              ElementsAre("hero disabled", "sword disabled", "hero destroyed", "sword destroyed",
                          "map created", "map enabled", "map started", "map update", "map late update"));

  End();
  EXPECT_THAT(Heard(), ElementsAre("map quit", "map disabled", "map destroyed"));
}

TEST_F(SceneTest, ADestroyedObjectIsGoneForTasksPromisesAndCaches) {
  static const PerApplication<Ref<SceneObject>> cache;
  SceneObject& monster = NewObject("monster");
  monster.Add<Witness>();
  *cache = monster;
  const Promise<> fight;
  bool promiseSawIt = true;
  // The promise holds a Ref, which doesn't keep the monster alive and turns false once it is gone.
  fight.Then([&promiseSawIt, target = Ref(monster)] { promiseSawIt = static_cast<bool>(target); });
  const TaskHandle watch = NewObject("watcher").Add<TaskRunner>().Start(Watch(monster));
  RunFrames(1);
  Heard();

  Destroy(monster);
  // Asking twice must not bring the hooks twice.
  Destroy(monster);
  // Destroy waits for the next frame to end, so the reference still holds here, and the monster
  // gets one more update, task step and late update before it is disabled.
  EXPECT_TRUE(*cache);
  RunFrames(1);
  EXPECT_THAT(Heard(), ElementsAre("monster update", "task sees monster", "monster late update",
                                   "monster disabled", "monster destroyed"));

  EXPECT_FALSE(*cache);
  EXPECT_THROW((*cache)->SetActive(true), NullReferenceException);
  fight.Resolve();
  EXPECT_FALSE(promiseSawIt);
  // The watcher lives on, but its task meets the missing monster in the first of these frames and
  // ends with one logged exception. The second frame must add no other.
  RunFrames(2);
  EXPECT_TRUE(watch.IsOver());
  EXPECT_THAT(TakeLog(),
              ElementsAre("exception: Engine::NullReferenceException: Engine::SceneObject is gone"));
}

TEST_F(SceneTest, AdditiveScenesWaitForTheirActivationAndKeptObjectsSurvive) {
  WriteAsset("Scenes/Loading.scene", R"([{'name': 'bar'}])");
  WriteAsset("Scenes/Main.scene", R"([{'name': 'menu', 'components': {'Test.Witness': {}}}])");
  SceneManager& scenes = SceneManager::Current();
  SceneObject& loop = NewObject("loop", &NewObject("entry"));
  // The loop is a child of entry, which goes with its scene. Being kept alive saves the loop
  // although its parent isn't saved.
  scenes.KeepAlive(loop);
  scenes.Load("Loading");
  RunFrames(1);
  EXPECT_EQ(scenes.FindObject("entry"), nullptr);
  EXPECT_EQ(scenes.FindObject("loop"), &loop);

  const auto load = scenes.LoadAsync("Main", SceneMode::Additive);
  // A load that is held back stops at 0.9 and creates nothing, however many frames pass. Once it
  // is allowed, the next frame brings the scene.
  load->AllowActivation(false);
  RunFrames(5);
  EXPECT_FLOAT_EQ(load->Progress(), 0.9f);
  EXPECT_THAT(Heard(), IsEmpty());
  load->AllowActivation(true);
  RunFrames(1);
  EXPECT_TRUE(load->IsDone());
  EXPECT_NE(scenes.FindObject("menu"), nullptr);
  EXPECT_NE(scenes.FindObject("bar"), nullptr);

  // Only what came with Main goes; bar belongs to the scene beside it.
  scenes.UnloadAsync("Main");
  RunFrames(1);
  EXPECT_EQ(scenes.FindObject("menu"), nullptr);
  EXPECT_NE(scenes.FindObject("bar"), nullptr);
  // An unknown scene is refused by the call itself, not in a later frame.
  EXPECT_THROW(scenes.Load("Nowhere"), ArgumentException);
  EXPECT_THROW(scenes.LoadAsync("Nowhere", SceneMode::Additive), ArgumentException);
}

// Changes the tree from inside its own hooks.
class Meddler : public Component {
 public:
  explicit Meddler(std::function<void(SceneObject&)> work) : meddle(std::move(work)) {}

  // On an active object this runs within Add already, which is why the tests below hide the root
  // until their tree is complete.
  void OnEnabled() override { meddle(Object()); }

  std::function<void(SceneObject&)> meddle;
};

TEST_F(SceneTest, HooksMayChangeTheTreeThatIsBeingWalked) {
  SceneObject& root = NewObject("root");
  root.SetActive(false);
  root.Add<Meddler>([](SceneObject& object) {
    DestroyImmediate(object.Child(0));
    NewObject("late", &object).Add<Witness>();
  });
  NewObject("first", &root).Add<Witness>();
  NewObject("second", &root).Add<Witness>();
  NewObject("closing", &root).Add<Meddler>([](SceneObject& object) { object.Parent()->SetActive(false); });
  NewObject("after", &root).Add<Witness>();
  root.SetActive(true);
  // The hook of root comes first: it destroys first, which was never created, and adds late, which
  // wakes at once because root is active by now. Then second wakes, and closing hides root again,
  // which disables second and late in the order of the children. The walk must stop there, so
  // after is never created.
  EXPECT_THAT(Heard(), ElementsAre("late created", "late enabled", "second created", "second enabled",
                                   "second disabled", "late disabled"));
  RunFrames(1);
  EXPECT_THAT(Heard(), IsEmpty());
}

TEST_F(SceneTest, NobodyIsPassedOverWhenAHookTakesEarlierSiblingsAway) {
  SceneObject& root = NewObject("root");
  root.SetActive(false);
  NewObject("first", &root);
  NewObject("second", &root);
  // Taking both earlier siblings moves next from index 3 to 1 and last from 4 to 2. A walk that
  // simply went on with index 3 would miss the two of them.
  NewObject("greedy", &root).Add<Meddler>([](SceneObject& object) {
    object.Parent()->FindChild("first")->SetParent(&object);
    object.Parent()->FindChild("second")->SetParent(&object);
  });
  NewObject("next", &root).Add<Witness>();
  NewObject("last", &root).Add<Witness>();
  root.SetActive(true);
  EXPECT_THAT(Heard(), ElementsAre("next created", "next enabled", "last created", "last enabled"));
}

TEST_F(SceneTest, WhoHidesAndShowsItselfAsItStartsIsUpdatedOnce) {
  // Replaces the OnStarted of Witness that writes a note, so "started" is missing from the list
  // below.
  class Blinker : public Witness {
    void OnStarted() override {
      Object().SetActive(false);
      Object().SetActive(true);
    }
  };
  SceneObject& lamp = NewObject("lamp");
  lamp.Add<Blinker>();
  Heard();
  RunFrames(1);
  // Being disabled and enabled in the middle of the start must leave it with one update and one
  // late update in this frame, not with two or none.
  EXPECT_THAT(Heard(), ElementsAre("lamp disabled", "lamp enabled", "lamp update", "lamp late update"));
  DestroyImmediate(lamp);
  RunFrames(1);
  EXPECT_THAT(Heard(), ElementsAre("lamp disabled", "lamp destroyed"));
}

// Does something as its last act.
class Testator : public Component {
 public:
  explicit Testator(std::function<void(SceneObject&)> work) : will(std::move(work)) {}

  // The object still has its parent and children at this point, so the work can reach them.
  void OnDestroyed() override { will(Object()); }

  std::function<void(SceneObject&)> will;
};

TEST_F(SceneTest, WhatIsBeingDestroyedStaysTogetherAndHearsItOnce) {
  SceneObject& root = NewObject("root");
  SceneObject& guest = NewObject("guest");
  guest.Add<Witness>();
  // Tries to save the child that is being destroyed already, by moving it out and by keeping it
  // alive, and takes in a guest that was not meant to go.
  root.Add<Testator>([&guest](SceneObject& object) {
    object.Child(0).SetParent(nullptr);
    SceneManager::Current().KeepAlive(object.Child(0));
    guest.SetParent(&object);
  });
  SceneObject& child = NewObject("child", &root);
  child.Add<Witness>();
  // Destroys the parent while the destruction of this child is still under way, so the child is
  // reached a second time from above.
  child.Add<Testator>([](SceneObject& object) { DestroyImmediate(*object.Parent()); });
  Heard();
  const Ref<SceneObject> hold[] = {root, child, guest};
  DestroyImmediate(child);
  // The attempt to save the child has no effect, and its hooks aren't repeated when root is
  // destroyed around it. The guest joined a tree that was going and goes with it.
  EXPECT_THAT(Heard(), ElementsAre("child disabled", "child destroyed", "guest disabled", "guest destroyed"));
  for (const auto& object : hold) EXPECT_FALSE(object);
  child.SetParent(&NewObject("other"));
  RunFrames(1);
}

// Each heir leaves another one with the same will, so destroying objects until none is left would
// never come to an end. Both a change of scene and the end of the application have to cope with
// that.
void LeaveAnHeir(SceneObject&) { NewObject("heir").Add<Testator>(LeaveAnHeir); }

TEST_F(SceneTest, ASceneEndsAlsoWhenItsObjectsAlwaysLeaveOthers) {
  WriteAsset("Scenes/Next.scene", "[]");
  LeaveAnHeir(NewObject("first"));
  SceneManager::Current().Load("Next");
  RunFrames(1);
  EXPECT_EQ(SceneManager::Current().FindObject("heir"), nullptr);
  LeaveAnHeir(NewObject("first"));
  End();
}

// Goes on to another scene at once.
class Porter : public Component {
 public:
  static constexpr std::string_view TypeName = "Test.Porter";
  // Runs while its own scene is being put in place, so this request comes in the middle of another
  // change.
  void OnCreated() override { SceneManager::Current().Load("Last"); }
};

TEST_F(SceneTest, OverlappingChangesTakePlaceInTheOrderInWhichTheyWereAskedFor) {
  NameComponent<Porter>();
  WriteAsset("Scenes/First.scene", "[{'name': 'first', 'components': {'Test.Porter': {}}}]");
  WriteAsset("Scenes/Beside.scene", "[{'name': 'beside'}]");
  WriteAsset("Scenes/Last.scene", "[{'name': 'last'}]");
  SceneManager& scenes = SceneManager::Current();
  scenes.Load("First");
  const auto beside = scenes.LoadAsync("Beside", SceneMode::Additive);
  // First and Beside have been asked for by now, and Porter asks for Last during this frame. Last
  // must not cut in, so first is still there afterwards.
  RunFrames(1);
  EXPECT_NE(scenes.FindObject("first"), nullptr);
  RunFrames(1);
  // The load of Beside is settled, but Last was asked for later and stands alone, so nothing of
  // Beside remains.
  EXPECT_TRUE(beside->IsDone());
  EXPECT_EQ(scenes.FindObject("first"), nullptr);
  EXPECT_EQ(scenes.FindObject("beside"), nullptr);
  EXPECT_NE(scenes.FindObject("last"), nullptr);

  EXPECT_THROW(scenes.UnloadAsync("Beside"), ArgumentException);
  const auto first = scenes.UnloadAsync("Last");
  // Last is still loaded until the frame runs, so a second request is accepted and settled
  // together with the first.
  const auto second = scenes.UnloadAsync("Last");
  RunFrames(1);
  EXPECT_TRUE(first->IsDone() && second->IsDone());
  // The emptied scene still takes new objects.
  EXPECT_TRUE(NewObject("new").IsActive());
}

TEST_F(SceneTest, AFailingHookIsReportedAndTheFrameGoesOn) {
  // The object is active, so the hook throws within Add. The exception ends in the log and doesn't
  // reach the caller, or the test would stop here.
  NewObject("bad").Add<Meddler>([](SceneObject&) { throw std::runtime_error("out of luck"); });
  NewObject("good").Add<Witness>();
  EXPECT_THAT(TakeLog(), ElementsAre("exception: std::runtime_error: out of luck"));
  EXPECT_THAT(Heard(), ElementsAre("good created", "good enabled"));
}

// A screen with named parts, one of which has parts itself.
class Button : public Component {
 public:
  void Fields(FieldList& fields) override { fields.Part("label", label); }

  Ref<SceneObject> label;
};

class Menu : public Component {
 public:
  static constexpr std::string_view TypeName = "Test.Menu";

  // A part that is missing gets made, while a plain reference stays empty. The file below doesn't
  // mention btn_play, yet the menu gets an object of that name with a Button and the label which
  // that needs in turn; music remains empty. A file can also choose another object for a part, as
  // it does with 'leave' for btn_quit, which then receives the Button.
  void Fields(FieldList& fields) override {
    fields("speed", speed);
    fields.Part("btn_play", play);
    fields.Part("btn_quit", quit);
    fields("background", background);
    fields("music", music);
  }

  float speed = 1;
  Ref<Button> play;
  Ref<Button> quit;
  Ref<SceneObject> background;
  Ref<SceneObject> music;
};

TEST_F(SceneTest, TemplatesSleepAndCopiesPointIntoThemselves) {
  NameComponent<Menu>();
  WriteAsset("UI/Menu.template", R"({
    'name': 'Menu', 'position': {'x': 1, 'y': 2, 'z': 0},
    'components': {'Test.Menu': {'speed': 3, 'background': 'sky', 'btn_quit': 'leave'}, 'Test.Witness': {}},
    'children': [{'name': 'sky'}, {'name': 'box', 'children': [{'name': 'leave', 'active': false}]}]
  })");
  const auto layout = Resources::Current().Require<Template>("UI/Menu");
  EXPECT_EQ(layout->Root().Require<Menu>().speed, 3);
  // The objects of a template carry their values but run no hooks; only copies of them wake.
  EXPECT_THAT(Heard(), IsEmpty());

  SceneObject& parent = NewObject("camera");
  parent.transform.SetLocalPosition({10, 0, 0});
  SceneObject& copy = Instantiate(layout->Root(), &parent);
  EXPECT_THAT(Heard(), ElementsAre("Menu created", "Menu enabled"));
  // The position in the file is local, so under the camera (10, 0, 0) + (1, 2, 0) makes (11, 2,
  // 0).
  EXPECT_EQ(copy.transform.Position(), glm::vec3(11, 2, 0));

  const Menu& menu = copy.Require<Menu>();
  EXPECT_EQ(menu.speed, 3);
  // The references must lead to the children of the copy. If they still pointed at the template,
  // changes to one menu would reach the objects that all copies are made from.
  EXPECT_EQ(menu.background.Get(), copy.FindChild("sky"));
  EXPECT_EQ(&menu.quit->Object(), copy.FindDescendant("leave"));
  EXPECT_EQ(&menu.play->Object(), copy.FindChild("btn_play"));
  EXPECT_EQ(menu.play->label->Parent(), &menu.play->Object());
  EXPECT_FALSE(menu.music);
  // The button on 'leave' sits on an inactive object, so only Search::All finds it beside
  // btn_play.
  EXPECT_EQ(copy.FindAllInChildren<Button>().size(), 1u);
  EXPECT_EQ(copy.FindAllInChildren<Button>(Search::All).size(), 2u);
}

// Needs another template.
class Spawner : public Component {
 public:
  static constexpr std::string_view TypeName = "Test.Spawner";
  // The file gives the monster by its path, and reading the field loads that template. That is how
  // a template can come to need itself.
  void Fields(FieldList& fields) override { fields("monster", monster); }

  std::shared_ptr<Template> monster;
};

TEST_F(SceneTest, BrokenTemplatesSayWhatIsWrong) {
  const std::pair<const char*, const char*> cases[] = {
      {"{'components': {'Test.Nothing': {}}}", "There is no component 'Test.Nothing'"},
      {"{'components': {'Test.Menu': {'background': 'nowhere'}}}", "There is no object 'nowhere'"},
      {"{'layer': 'Nowhere'}", "Nowhere"},
      {"{'name': ", "Line 1"},
      {"{'components': {'Test.Spawner': {'monster': 'UI/Broken'}}}", "'UI/Broken' needs itself"},
  };
  NameComponent<Spawner>();
  NameComponent<Menu>();
  for (const auto& [content, complaint] : cases) {
    WriteAsset("UI/Broken.template", content);
    try {
      Resources::Current().Load("UI/Broken");
      ADD_FAILURE() << content;
    } catch (const Exception& exception) {
      EXPECT_THAT(exception.Message(),
                  testing::AllOf(testing::HasSubstr("UI/Broken"), testing::HasSubstr(complaint)));
    }
  }
  // The menus above lack their buttons too, which is logged. Taking those messages here keeps them
  // out of the check at the end.
  EXPECT_THAT(TakeLog(), testing::Each(testing::HasSubstr("has no part"))) << "the menu was misspelt too";
  WriteAsset("Scenes/Broken.scene", "[{'layer': 'Nowhere'}]");
  SceneManager::Current().LoadAsync("Broken", SceneMode::Single);
  RunFrames(2);
  // Columns count from 1 and point at the value: [{'layer': and a space fill 11 places, so
  // 'Nowhere' begins at column 12.
  EXPECT_THAT(
      TakeLog(),
      ElementsAre(testing::HasSubstr("'Broken' is broken: Line 1, column 12: \"layer\": There is no")));
}

}  // namespace
}  // namespace Engine
