@story season 40000203
@title Who was at home

@part a: Forty doors, and Ilo stands before the last one. It's his own, and he won't open it.
@place moonreeds
@music bgm_home
Pell (pleased): Last door! Number forty! Who lives here?
Ilo (shy): The cups are for visitors. Nobody came down this far.
Pell (sad): In all of them? You laid forty tables?
Ilo (normal): If I open this one, the sea comes home.
Pell (think): Isn't that good?
Ilo (sad): Then nobody will walk past any more.
    Stay for one round. Win, and I turn the handle.
