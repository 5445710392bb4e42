@story bond 99901
@title Nobody
@portrait Pell: Wren
@part a
Pell: Oh!
