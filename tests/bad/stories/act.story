@story bond 99901
@title Nobody
@part a
Pell: Oh!
@act Ilo (smile)
