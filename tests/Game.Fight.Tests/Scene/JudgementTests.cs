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
}
