@story bond 99901
@title Nobody fights
@part a
Pell: Oh!
@fight wonn
Pell: I have won!
