@story season 40000102
@title The baker's window

@part a: Ten lamps are lit, and one of them smells of bread. Pell has an idea about the one who doesn't come in.
@place oldtown
@music bgm_home
Pell (pleased): Ten! And number ten smells of rolls!
    That's not a lamp. That's the oven. It counts!
Bram (normal): It does not count. It is very good, though.
Pell (think): He's still there. In the middle. I waved.
    I waved with the roll. He looked at the roll.
Bram (smile): Then he is hungry, and not wicked.
Pell (surprise): Can't you be both?
Bram (think): Not for long. Throw, {name}. I will cut the bread.
