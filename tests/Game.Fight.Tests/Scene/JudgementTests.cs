using Sixfold.Game.Boot;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class JudgementTests
{
    /// <summary>Letters stand for P1 and P2, who moves second: g gives up, t has run out of time too often.</summary>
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

    /// <summary>Nobody attacks, and the card that was drawn goes back into the deck: such a fight ends with the night. Who moved second needs no more lights than the other.</summary>
    [Theory]
    [InlineData("", "", -1)]
    [InlineData("", "dmg=1", 1)]
    [InlineData("dmg=1", "", -1)]
    public void Two_who_hurt_nobody_play_until_morning(string first, string second, int judgement)
    {
        var referee = new Referee(Begin());
        referee.Play();
        Assert.All([referee.Fight, new LabScene(Begin()).PlayToEnd().Fight], fight =>
            Assert.Equal((FightDefines.LastTurn, judgement, JudgeReason.Morning), (fight.TurnCount, fight.Judgement, fight.JudgeReason)));

        LabFight Begin()
        {
            var stage = LabFight.Begin();
            // The managers come with tables of their own.
            Managers.Stand();
            LabContent.Load();
            return Fixture.Read(stage, $"P1 S=0@ hand=3 lib=3,3,3,3 {first} | P2 S=0@ hand=3 lib=3,3,3,3 {second}",
                like => LabAbilities.Card(like, "cont lead: do OneSelf -> CanNotAttack & auto lead: when EndOfTurn turn=own; do FromHand own 1 -> ReturnToTop"));
        }
    }
}
