@story bond 10202
@title Ada, come in

@part a
@place harbour
@music bgm_home
@thing bell above right
It is six. Nobody rings.
Ilo (think): I am listening.
Ilo (normal): For thirty years a mother rang this bell. Then I did.
    Nobody ever came in.
Ilo (sad): So I stopped. Today.
@voice Old woman
Old woman: Excuse me. Isn't it six?
---
Ilo (surprise): You are Ada.
Old woman: I sit on the pier every evening. I always wanted to hear it once more before I go in.
Old woman: It's cold tonight. I didn't know when to go.
@act Ilo (smile)
Ilo looks at you. You give him the rope.
@sound bell
Ilo (smile): Ada.
    Come in.
