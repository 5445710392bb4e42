using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public class CheckTests
{
    [Theory]
    [InlineData("button.ui", "button.ui:3: there is no widget kind 'buton'; did you mean 'button'?")]
    [InlineData("data/misspelt.card", "misspelt.card:6: there is no execution 'AddPowr'; did you mean 'AddPower'?")]
    [InlineData("data/drawing.card", "drawing.card:5: a continuous ability can't do Draw")]
    [InlineData("data/rarity.card", "rarity.card:2: Test Card needs a rarity: C, R, RR or RRR")]
    [InlineData("data/entrance.card", "entrance.card:1: there is no entrance 'Dorp'; did you mean 'Drop'?")]
    [InlineData("data/five.deck", "five.deck:3: at most 4 copies of a card: Spark Runner is there 5 times")]
    [InlineData("data/unknown.deck", "unknown.deck:3: there is no card 'Spark Runer'; did you mean 'Spark Runner'?")]
    [InlineData("data/taken.deck", "taken.deck:1: 1101 is taken; next free: 1104")]
    [InlineData("data/texts/twice.txt", "twice.txt:1: Text DIALOG_BUTTON_OK is there twice")]
    [InlineData("data/texts/otherword.txt", "otherword.txt:1: HOME_TITLE_TRIAL says 'opponent': here that is 'enemy'")]
    [InlineData("data/dialogs/agrees.csv", "agrees.csv:2: ROOM_CLEAR: beside a single button the answer 2 agrees; who leaves needs another one")]
    [InlineData("data/dialogs/leaving.csv", "leaving.csv:2: ROOM_CLEAR: whoever leaves would do what nobody can take back; BackId and CloseId need another answer")]
    [InlineData("data/Season.csv", "Season.csv:2: StartDate: '2019-13-01' is no date like 2025/01/31 05:00:00")]
    [InlineData("abilities/idle.card", "idle.card:5: Unlock does nothing in a fight")]
    [InlineData("abilities/status.card", "status.card:6: CanNotStand is wiped at the next look unless a continuous ability holds it")]
    [InlineData("abilities/battle.card", "battle.card:5: in a continuous ability AddPower must be Continuous")]
    [InlineData("abilities/cheap.card", "cheap.card:6: with 'exactly' one card could pay for all")]
    [InlineData("abilities/unpaid.card", "unpaid.card:6: a cost without a target is never paid")]
    [InlineData("abilities/counting.card", "counting.card:6: RefTargetCount can't be a cost")]
    [InlineData("abilities/calling.card", "calling.card:6: Call can't be a cost")]
    [InlineData("abilities/grant.card", "grant.card:6: this card has no 'ability 11' to give")]
    [InlineData("abilities/ride.card", "ride.card:6: EndRidePhase must follow an event of the ride phase")]
    [InlineData("abilities/spending.card", "spending.card:6: SoulBlast does nothing to cards from the hand")]
    [InlineData("abilities/stolen.card", "stolen.card:6: CallNotUnitRC takes only your own cards: say own")]
    [InlineData("abilities/never.card", "never.card:4: BoostedAttackHits speaks of another card first, never of this one: leave '| OneSelf' out")]
    [InlineData("graphs/misspelt.ai", "misspelt.ai:3: there is no node 'BranchExistUnit'; did you mean 'BranchExistsUnit'?")]
    [InlineData("graphs/idle.ai", "idle.ai:4: a path through Main ends here without an action: put 'ResultMainPhaseAction End' behind it")]
    [InlineData("graphs/picky.card", "picky.card:7: 'Weakest' is not a UnitSorting")]
    [InlineData("pell.talk", "pell.talk:3: there is no face 'smlie'; did you mean 'smile'?")]
    [InlineData("stories/place.story", "place.story:4: there is no place 'roftops'; did you mean 'rooftops'?")]
    [InlineData("stories/speaker.story", "speaker.story:5: there is no speaker 'Pel'; did you mean 'Pell'?")]
    [InlineData("stories/portrait.story", "portrait.story:3: Pell is a figure: a face in a frame needs another name")]
    [InlineData("stories/face.story", "face.story:4: there is no face or gesture 'smlie'; did you mean 'smile'?")]
    [InlineData("stories/long.story", "long.story:4: this page is too long for its window: it has three lines")]
    [InlineData("stories/name.story", "name.story:5: only a tutorial asks for the name: elsewhere nobody would answer")]
    [InlineData("stories/crowd.story", "crowd.story:7: 3 figures fill the stage: '@exit Pell' comes first")]
    [InlineData("stories/command.story", "command.story:5: there is no command 'plac'; did you mean 'place'?")]
    [InlineData("stories/fight.story", "fight.story:5: there is no moment of a fight 'wonn'; did you mean 'won'?")]
    [InlineData("art/part.art", "part.art:4: there is no part 'eey'; did you mean 'eye'?")]
    [InlineData("art/joint.art", "joint.art:4: a joint is written: joint head 0,.1 (and 'joint' alone ends it)")]
    [InlineData("art/bend.art", "bend.art:2: 'head' needs a number behind it")]
    [InlineData("art/clothes.art", "clothes.art:2: no fighter 'pel' stands above; did you mean 'pell'?")]
    [InlineData("posters/scene.poster", "scene.poster:1: there is no scene 'kitedey'; did you mean 'kiteday'?")]
    [InlineData("posters/cast.poster", "cast.poster:1: 'pel' is no fighter, no figure and no card's number; did you mean 'pell'?")]
    [InlineData("posters/long.poster", "long.poster:1: too many words: they would be too small to read")]
    [InlineData("posters/column.poster", "column.poster:1: the table Season has no column 'NameId'")]
    [InlineData("room/wide.room", "wide.room:2: Wide Chair reaches beyond its cells or below the floor")]
    [InlineData("room/paper.room", "paper.room:4: 'wod' is no paper: see papers.room")]
    [InlineData("room/taken.room", "taken.room:5: 7100100001 is taken; next free: 7100100002")]
    [InlineData("room/nothing.room", "nothing.room:1: Idea Of A Chair is made of nothing: write a box")]
    [InlineData("room/crowd.room", "crowd.room:7: Chair: cell 3,3 is taken")]
    [InlineData("room/category.room", "category.room:3: the category is one of Chair, Desk")]
    [InlineData("room/colour.room", "colour.room:1: 'reddish' is no colour; write #rrggbb")]
    [InlineData("room/itself.room", "itself.room:5: '7100100001' would be made of itself")]
    [InlineData("posters/nowhere.poster", "nowhere.poster:1: behind 'scene' stands a place")]
    [InlineData("sounds/long.sheet", "long.sheet:1: a sound lasts up to 600 seconds")]
    [InlineData("sounds/note.sheet", "note.sheet:1: '' is no note such as D5")]
    [InlineData("sounds/circle.sheet", "'circle.sheet' would include itself")]
    [InlineData("data/racetable", "racetable: cut or damaged")]
    public void A_bad_file_is_told_with_its_line(string file, string expected)
    {
        var told = new StringWriter();
        Assert.Equal(1, CheckCommand.Run(new Options([Path.Combine(Home.Root, "tests/bad", file)], told)));
        Assert.Contains(expected, told.ToString());
        Assert.Matches("(\n|, )1 error\n$", told.ToString());
    }
}
