namespace Sixfold.LocalServer.Fights;

/// <summary>Trainings and challenges: free, with decks of their own, and rewarded once.</summary>
internal sealed class ExtraFight : FightKind
{
    public override int Start(Call c, OpenFight fight)
    {
        if (Reward(c, fight) == null) throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        var extra = c.Doc<ExtraFights>();
        (fight.Type == FightType.Training ? extra.SeenTrainings : extra.SeenChallenges).Add(fight.Id);
        return 0;
    }

    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        if (!report.IsWin) return;
        if (fight.Type == FightType.Training) c.Did(Deed.ClearTraining);
        var extra = c.Doc<ExtraFights>();
        answer.IsFirstClear = (fight.Type == FightType.Training ? extra.Trainings : extra.Challenges).Add(fight.Id);
        if (answer.IsFirstClear && Reward(c, fight) is { Item: not 0 } reward) c.Give(reward.Item, reward.Count);
    }

    private static (long Item, int Count)? Reward(Call c, OpenFight fight) =>
        fight.Type == FightType.Training
            ? c.Master.Get<TrainingTable>()[fight.Id] is { } training ? (training.ItemId, training.Count) : null
            : c.Master.Get<ChallengeTable>()[fight.Id] is { } challenge ? (challenge.ItemId, challenge.Count) : null;
}
