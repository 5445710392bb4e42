@story bond 99901
@title Nobody
@part a
@place roftops
Pell: Oh!
