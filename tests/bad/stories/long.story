@story bond 99901
@title Nobody
@part a
Pell: One.
    Two.
    Three.
    Four.
