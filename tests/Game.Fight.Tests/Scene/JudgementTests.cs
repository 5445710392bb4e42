using Sixfold.Game.Boot;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class JudgementTests
{
    /// <summary>Letters for P1 and for P2, who moves second: g gives up, t has run out of time too often.</summary>
    [Theory]
    [InlineData("g-", -1, JudgeReason.GiveUp)]
    [InlineData("-g", 1, JudgeReason.GiveUp)]
    [InlineData("gg", 0, JudgeReason.GiveUp)]
    [InlineData("gt", -1, JudgeReason.GiveUp)]
    [InlineData("t-", -1, JudgeReason.TimeOut)]
    [InlineData("tt", 0, JudgeReason.TimeOut)]
    public void Giving_up_and_running_out_of_time_end_a_fight(string sides, int judgement, JudgeReason reason)
    {
        var played = LabScene.Dealt(1);
        for (var i = 0; i < 2; i++)
        {
            if (sides[i] == 'g') played.Fight.Players[i].RequestGiveUp();
            if (sides[i] == 't') played.Fight.Players[i].SetTimeOutCount(GameData.GetFightTimeOutMax());
        }

        played.Lab.Stage.Frames();
        Assert.True(played.Fight.Finished);
        Assert.Equal((judgement, reason), (played.Fight.Judgement, played.Fight.JudgeReason));
    }

    /// <summary>Neither side attacks, and the card drawn returns to the deck.</summary>
    [Fact]
    public void A_harmless_fight_goes_on_and_only_the_lab_stops_it()
    {
        var referee = new Referee(Begin());
        referee.Play();
        Assert.Equal("stopped after turn 30", LabFight.EndOf(referee.Fight));

        var played = new LabScene(Begin());
        played.Scene.MainState.Init(played.Scene.SqStateTurn);
        while (played.Fight is { HasJudged: false, TurnCount: < LabFight.LastTurn + 3 }) played.Lab.Stage.Frames();
        Assert.False(played.Fight.HasJudged);

        static LabFight Begin()
        {
            var stage = LabFight.Begin();
            // The managers load tables of their own.
            Managers.Stand();
            LabContent.Load();
            return Fixture.Read(stage, "P1 S=0@ hand=3 lib=3,3,3,3 | P2 S=0@ hand=3 lib=3,3,3,3",
                like => LabAbilities.Card(like, "cont lead: do OneSelf -> CanNotAttack & auto lead: when EndOfTurn turn=own; do FromHand own 1 -> ReturnToTop"));
        }
    }
}
