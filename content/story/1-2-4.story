@story main 1-2-4
@title A table for six

@part a: Bram saws the whole tree, so that there is a seat for everybody. With each ring he forgets a year.
@place workshop
@music story_uneasy
@enter Sable left
Sable (impatient): Sawing since supper, {name}.
    Sixty-four rings. He hums.
@enter Bram right
Bram (smile): Come in, come in! There is soup, my… my…
Sable (sad): Yesterday you had a name for me.
Bram (shy): It is in the table.
    Everything good is in the table.
Sable (cross): Six people need four boards. I measured!
Bram (normal): And if a seventh comes?
    I said tomorrow once.
Bram (smile): Only the last ring, dear. The nicest.
    You are all in it.
Sable (sad): Hold him, {name}. I can't. He made me dumplings.
@exit Sable

@fight begin
Bram (smile): You have a friendly face. Have we met?
@fight hurt 2
Bram (damage): Careful, dear. That was a birthday.
@fight last
Bram (think): I know that blow. I knew that blow.
@fight won
Bram (surprise): My arm is tired. What was I sawing?
@fight lost
Bram (smile): Sit down, whoever you are. There is a seat.

@part b: The last ring stays in the tree. The table stands at number ten, and is longer than the house.
@place workshop
@music story_quiet
@enter Bram right
@act Bram (normal)
@thing saw
The saw is quiet. Bram looks at you for a long time.
Bram (surprise): {name}. No onions.
    Two spoons of everything else.
@enter Sable left
Sable (shy): And I?
Bram (smile): You count the dumplings.
    Then you give me yours, Sable.
@place oldtown
@enter Pell left
Pell (laugh): It fits! It's in! Half of it, I mean!
Pell (surprise): The other half sticks out. Over there.
@sound fold
@shake
@act Bram & Sable & Pell (surprise)
Behind the wall somebody drags a chair to the table.
Sable (think): One.
@sound fold
@shake
Then five more.
