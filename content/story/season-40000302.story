@story season 40000302
@title What the wood remembers

@part a: Twenty roots, and each of them tells a summer. In one of them Bram is small and runs.
@place fernhollow
@music bgm_home
Pell (laugh): Bram! There's a tiny you in this one! You run!
Bram (surprise): I do not run.
Sable (normal): Eleven steps. Then you fell into the soup.
Bram (shy): It was my grandmother's. She laughed for a week.
Pell (think): Why would a tree lose that?
Bram (sad): Perhaps I asked it to. When she was gone.
Sable (think): Twenty more, {name}. We need the rest of that week.
