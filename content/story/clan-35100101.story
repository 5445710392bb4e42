@story clan 35100101
@title The lamp that sulks

@part a: The lamp at the top has gone out, and it isn't the oil. It wants to be asked nicely.
@place rooftops
@music bgm_home
@thing lampcross
Pell (cross): It won't light! I said please! Well. I said now.
Sable (normal): Nineteen matches. It blows them out itself.
Pell (surprise): A lamp can't be offended!
@thing lampback
@act Pell & Sable (surprise)
The lamp turns its back. It squeaks.
Pell (shy): It's because I called the new one pretty.
Sable (think): It watches fights. When they are good, it glimmers.
Pell (pleased): Then let's give it something to look at, {name}!
