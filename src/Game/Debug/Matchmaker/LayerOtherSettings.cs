namespace Client.Scenes.Matchmaker;

/// <summary>Rules of a fight on this machine: mulligan, damage at the start, and the damage at which a player loses.</summary>
public sealed class LayerOtherSettings : LayerMatchmaker
{
    [Scene] public Group? MainCanvas;
    [Scene] public Toggle? SkipMulliganToggle;
    [Scene] public Dropdown? InitDropDown, MaxDropDown;

    protected override StateStackDelegate First => SqStateInit;

    public override void Reset()
    {
        base.Reset();
        if (MainCanvas != null) MainCanvas.Alpha = 0;
    }

    public void SetMaxDamage(int points)
    {
        foreach (var player in Model!.Players) player.MaxDamage = points;
        Choose(MaxDropDown, points);
    }

    public void SetInitDamage(int points)
    {
        Choose(InitDropDown, points);
        foreach (var player in Model!.Players) player.InitialDamage = points;
    }

    [SceneCall] private void OnSkipMulliganToggleValueChanged() => Model!.Setting.SkipMulligan = SkipMulliganToggle!.Value;

    /// <summary>Prevents a fight that is already lost at its start.</summary>
    [SceneCall]
    private void OnInitListDropDownValueChanged()
    {
        if (Model == null || !int.TryParse(Chosen(InitDropDown), out var points)) return;
        foreach (var player in Model.Players) player.InitialDamage = points;
        if (Model.P1.MaxDamage < points + 1) SetMaxDamage(points + 1);
    }

    [SceneCall]
    private void OnMaxListDropDownValueChanged()
    {
        if (Model == null || !int.TryParse(Chosen(MaxDropDown), out var points)) return;
        foreach (var player in Model.Players) player.MaxDamage = points;
        if (Model.P1.InitialDamage >= points) SetInitDamage(points - 1);
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        var (limit, start) = (Model!.P1.MaxDamage, Model.P1.InitialDamage);
        if (MainCanvas != null) MainCanvas.Alpha = 1;
        if (SkipMulliganToggle != null) SkipMulliganToggle.Value = Model.Setting.SkipMulligan;
        if (InitDropDown != null) InitDropDown.Options = [.. Enumerable.Range(0, 8).Select(i => $"{i}")];
        if (MaxDropDown != null) MaxDropDown.Options = [.. Enumerable.Range(1, 8).Select(i => $"{i}")];
        SetInitDamage(start);
        SetMaxDamage(limit);
        s.Swap(SqStateIdle);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (Clicked.Id)
        {
            case MatchmakerButtonId.Back: Leave(); break;
            case MatchmakerButtonId.DamageDefalut: SetDamage(0, 6); break;
            case MatchmakerButtonId.DamageAnimeSpecial: SetDamage(2, 8); break;
        }

        return StateStackResult.Yield;
    }

    private void SetDamage(int start, int limit)
    {
        SetInitDamage(start);
        SetMaxDamage(limit);
    }

    private static string Chosen(Dropdown? choices) => choices?.Options.ElementAtOrDefault(choices.Value) ?? "";

    private static void Choose(Dropdown? choices, int points)
    {
        var index = choices?.Options.IndexOf($"{points}") ?? -1;
        if (index >= 0) choices!.Value = index;
    }
}
