@story main 1-3-1
@title Washed

@part a: Half of the new table stands behind the wall. What is pushed through comes back empty, and clean.
@place oldtown
@music story_quiet
@enter Pell left
Pell (surprise): The dumplings went in, and the bowl came back.
    Washed!
@enter Sable right
Sable (think): Monday. Ten past six.
Pell (shy): I know that hand. It washes my oil can.
@exit Sable
@enter Wren right
Wren (impatient): There's a gap beside the bread.
    I've been through worse letterboxes.
Pell (sad): You never say goodbye, Wren.
    How will we know that you're gone?
Wren (smile): You won't. That's what's nice about it.
Wren (normal): It stays open while two fight, {name}.
    No hurry.
Pell (cross): Nobody goes! Over there they wash people off!
    I mean, I don't know what they do!
@exit Wren

@fight begin
Pell (cross): Nobody goes through! I mean, you first! I mean, not you either!
@fight hurt 3
Pell (surprise): It's open because two are fighting… Oh no. I'm fighting!
@fight last
Pell (damage): If I stop, it shuts! If I don't, she's gone! That isn't fair!
@fight won
Pell (sad): She didn't say goodbye! She never says goodbye!
@fight lost
Pell (surprise): I've won! It's shut! Which side is she on?

@part b: Wren has gone through the gap. Her cup comes back, and a letter that isn't in her hand.
@place oldtown
@music story_uneasy
@thing cup
The gap is shut. On this side stands half a cup of tea.
@enter Pell left
Pell (shy): I didn't really hit you, {name}. Did I?
Pell (sad): She drinks half, and then she stays for hours.
    That's how it works!
@thing hand right
@act Pell (surprise)
A hand takes the cup. It comes back clean, on a letter.
@thing cleancup
@thing letter right
@enter Sable right
Sable (normal): "We have found your postwoman.
    Her curtains are still yellow."
Sable (surprise): "It is so good to see somebody from there.
    We thought you had all gone flat."
Pell (surprise): We?
