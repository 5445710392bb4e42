@story bond 99901
@title Nobody
@part a
Pell: Oh!
@enter Ilo
@enter Bram
@enter Wren
