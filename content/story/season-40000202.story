@story season 40000202
@title The doorbell list

@part a: Twenty doors. Behind each one somebody has left a cup out, and all the cups are Ilo's.
@place deepgarden
@music bgm_home
Wren (impatient): Post! Nobody's home! Twenty houses, nobody!
Pell (think): But a cup on every table. The same cup!
Wren (surprise): This one says ILO underneath.
Ilo (think): It was here, the sea. It went out. Yes.
Pell (surprise): That's my question from yesterday!
Wren (cross): Ask him about the cups! Quick, before I leave!
Pell (shy): I did. We'll know tomorrow.
Wren (laugh): Then go on ringing, {name}!
