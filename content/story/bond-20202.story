@story bond 20202
@title The second hook

@part a
@place nightwood
@music bgm_home
Bram (normal): Take the big spoon, {name}.
@thing spoons
You look at the second hook. The spoon hangs there. Beside it hangs another one.
Bram (shy): That one is smaller.
    I am not saying that you are small.
Bram (think): I carved it in winter. It took a while.
    First it was a bowl.
@voice Hare
Hare: We've been coming here for nine years! We get a ladle!
---
Bram (impatient): You get a ladle because you eat with both hands.
Bram (smile): There is writing on the handle.
It says: at home.
Bram (shy): So that one knows where it is.
    The spoon.
Bram (pleased): Soup first. Then talking.
