namespace Client.Scenes.Fight;

/// <summary>Counts turns in fights of the elemental event.</summary>
public sealed class UITurnCounter : FightWidget
{
    [Scene] public Label? Label;

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        if (Context != null) GameHelper.SetActive(Object, Context.IsElementalEventFight);
    }

    protected override void Follow(float dt) => Say(Label, $"Turn:{Context!.TurnCount,3}");
}

/// <summary>What the damage dealt is worth in fights of the elemental event.</summary>
public sealed class UIDamageScore : FightWidget
{
    private const float Seconds = 0.5f;

    [Scene] public int PlayerIndex;
    [Scene] public Label? Label;

    public int CurrentDamage { get; private set; }

    /// <summary>For one light; the first fight's if the settings name none.</summary>
    public static long WorthOf(SettingData? settings)
    {
        var fights = GameData.ElementalEventFightTable;
        return 100 * ((fights?[settings?.ExtraId ?? 0] ?? fights?.Records.FirstOrDefault())?.Scorerate ?? 0);
    }

    protected override StateStackDelegate First => SqStateIdle;

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        if (Context != null) GameHelper.SetActive(Object, Context.IsElementalEventFight);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (!Context!.IsElementalEventFight) s.Pull();
        else if (Context.Players[PlayerIndex].CollectedData is { } data && data.GivenOppoDamage != CurrentDamage) s.Push(CoCount(data.GivenOppoDamage));
        return StateStackResult.Yield;
    }

    private IEnumerator CoCount(int damage)
    {
        var rate = WorthOf(Context!.Settings);
        for (var t = 0f; t < 1; t = Math.Min(1, t + Dt / Seconds))
        {
            Say(Label, $"{MathF.Floor(float.Lerp(rate * CurrentDamage, rate * damage, 1 - MathF.Sqrt(1 - t * t)))}");
            yield return null;
        }

        CurrentDamage = damage;
        Say(Label, $"{rate * damage}");
    }
}
