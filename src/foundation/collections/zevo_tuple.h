#pragma once

// Two to five related values. They aren't compared: who shares one holds it by a shared_ptr, and it is equal
// only to itself.
template <class... T>
struct ZevoTuple;

template <class T1, class T2>
struct ZevoTuple<T1, T2> {
  T1 element1;
  T2 element2;
};

template <class T1, class T2, class T3>
struct ZevoTuple<T1, T2, T3> {
  T1 element1;
  T2 element2;
  T3 element3;
};

template <class T1, class T2, class T3, class T4>
struct ZevoTuple<T1, T2, T3, T4> {
  T1 element1;
  T2 element2;
  T3 element3;
  T4 element4;
};

template <class T1, class T2, class T3, class T4, class T5>
struct ZevoTuple<T1, T2, T3, T4, T5> {
  T1 element1;
  T2 element2;
  T3 element3;
  T4 element4;
  T5 element5;
};
