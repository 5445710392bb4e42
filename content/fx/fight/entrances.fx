# Paper that comes with great cards. These stand at 0.6 seconds, so bursts wait until then; drifting paper may begin earlier.
fx FxEntranceEmbers 1.6
  Rising  rate=50 life=0.7..1.3 speed=260..700 angle=90 spread=40 area=640,900 size=0>14..34>0 color=#fff0b0>#ff8a20>#ff300000 plain sprite=ui@glow additive
  Flames  burst=22 delay=0.58 life=0.6..1.1 area=260,320 outward spread=50 speed=500..1500 drag=3 gravity=-260 size=50..110>40..80>0 spin=-90..90 color=#ff8a2c plain sprite=ui@flame
  Sparks  burst=46 delay=0.58 life=0.6..1.2 area=260,320 outward spread=60 speed=500..1900 drag=3 gravity=-160 size=20..44>0 color=#fff6d0>#ff9a30>#ff400000 plain sprite=ui@glow additive
fx FxEntranceFeathers 1.6
  Feathers burst=34 delay=0.58 life=0.9..1.4 area=260,340 outward spread=70 speed=500..1600 drag=3.4 gravity=140 size=60..120>50..100>0 turn=0..360 spin=-160..160 flutter=0.3..1 color=#fff8ea plain sprite=ui@leaf
  Down    rate=26 life=0.9..1.5 speed=120..320 angle=-90 spread=50 area=700,1100 size=0>34..60>0 turn=0..360 spin=-120..120 flutter=0.4..1.2 color=#ffffff sprite=ui@leaf
fx FxEntranceLeaves 1.6
  Whirl   rate=60 life=0.8..1.4 speed=300..800 angle=20 spread=30 area=900,1000 size=0>26..56>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#c8e070 plain sprite=ui@leaf
  Gold    burst=36 delay=0.58 life=0.8..1.3 area=260,340 outward spread=60 speed=500..1700 drag=3 gravity=220 size=40..86>34..70>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#ffb83c plain sprite=ui@leaf
fx FxEntranceSpray 1.6
  Drops   burst=60 delay=0.56 life=0.7..1.3 area=560,60 speed=700..2000 angle=90 spread=56 gravity=1900 size=18..54>14..40>0 color=#d8fbff plain sprite=ui@disc
  Foam    burst=34 delay=0.56 life=0.5..1 area=640,60 speed=400..1300 angle=90 spread=80 gravity=1500 size=34..80>30..70>0 turn=0..360 spin=-300..300 flutter=0.5..2 color=#7fe0ee plain sprite=ui@scrap1
  Bubbles rate=26 life=0.8..1.4 speed=160..420 angle=90 spread=20 area=640,1000 size=0>16..46>0 color=#e8ffffc0 plain sprite=ui@ring
fx FxEntranceLetters 1.6
  Sheets  burst=26 delay=0.58 life=0.9..1.4 area=220,300 outward spread=60 speed=600..1900 drag=3 gravity=160 size=70..130>60..110>0 turn=-40..40 spin=-160..160 flutter=0.3..1.2 color=#fff8ea plain sprite=ui@mail
  Scraps  rate=40 life=0.8..1.3 speed=200..600 angle=-70 spread=40 area=800,1000 size=0>26..52>0 turn=0..360 spin=-200..200 flutter=0.5..1.6 color=#ffe2b0 plain sprite=ui@scrap2
fx FxEntranceConfetti 1.6
  Red     burst=26 delay=0.58 life=0.8..1.4 area=240,320 outward spread=70 speed=600..2000 drag=3 gravity=420 size=34..70>30..60>0 turn=0..360 spin=-500..500 flutter=1..3 color=#ff5a4a plain sprite=ui@scrap1
  Gold    burst=26 delay=0.58 life=0.8..1.4 area=240,320 outward spread=70 speed=600..2000 drag=3 gravity=420 size=34..70>30..60>0 turn=0..360 spin=-500..500 flutter=1..3 color=#ffc83c plain sprite=ui@scrap2
  Blue    burst=20 delay=0.58 life=0.8..1.4 area=240,320 outward spread=70 speed=600..2000 drag=3 gravity=420 size=34..70>30..60>0 turn=0..360 spin=-500..500 flutter=1..3 color=#4ac0e0 plain sprite=ui@scrap3
  Streams burst=18 delay=0.58 life=0.4..0.8 area=260,320 outward spread=20 speed=1200..2400 drag=3 along size=18..34>0 color=#fff0c0 plain sprite=ui@strip
fx FxEntranceSnow 1.6
  Flakes  rate=70 life=1..1.6 speed=200..480 angle=-80 spread=30 area=760,1200 size=0>24..72>0 color=#ffffff plain sprite=ui@glow
  Stars   burst=32 delay=0.58 life=0.7..1.3 area=260,340 outward spread=60 speed=400..1500 drag=3 size=30..80>24..60>0 turn=0..90 spin=-120..120 color=#e8f4ff plain sprite=ui@spark additive
