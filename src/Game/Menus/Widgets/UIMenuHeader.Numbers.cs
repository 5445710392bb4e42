using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What the header says: once a second, and whenever something was spent or came in.</summary>
public sealed partial class UIMenuHeader
{
    private const float UpdateSeconds = 1;

    [Scene] public Label? GradeNumber, StaminaNumber, StaminaMaxNumber, GemCountNumber, CoinCountNumber, StaminaRecoverTimeLabel;
    [Scene] public SceneObject? StaminaRecoverTimeObject;
    [Scene] public UIGauge? StaminaGauge;
    [Scene] public Badge? FightersQuestBadge;
    /// <summary>The number's colour while there is more than fits.</summary>
    [Scene] public Color StaminaOverColor = Color.White;

    public int CurrentStamina => StaminaHelper.GetStamina();
    public int MaxStamina => gv.Instance?.My?.MaxStamina ?? 0;

    /// <summary>What changes whenever something was spent or came in.</summary>
    internal static (long Gems, long Coins, long Stamina) Purse => gv.Instance?.My is { } my ? (my.TotalGem, my.Coin, my.Stamina) : default;

    public void UpdateFG() => Say(GradeNumber, gv.Instance?.My?.Fg ?? 0);

    private IEnumerator CoUpdateUI_()
    {
        while (true)
        {
            Say(GemCountNumber, gv.Instance?.My?.TotalGem ?? 0);
            Say(CoinCountNumber, gv.Instance?.My?.Coin ?? 0);
            SetStaminaLabel();
            SetTimeUpToRecoveryLabel();
            FightersQuestBadge?.SetNumber(gv.Instance?.My?.AchievedCountQuest ?? 0);
            var purse = Purse;
            for (var wait = UpdateSeconds; wait > 0 && purse == Purse; wait -= Director.DeltaTime) yield return null;
        }
    }

    private void SetStaminaLabel()
    {
        var (now, most) = (CurrentStamina, MaxStamina);
        if (StaminaNumber != null)
        {
            StaminaNumber.Text = now.ToString();
            StaminaNumber.Color = now > most ? StaminaOverColor : Color.White;
        }

        if (StaminaMaxNumber != null) StaminaMaxNumber.Text = most.ToString();
        StaminaGauge?.SetValue(most == 0 ? 0 : (float)now / most);
    }

    private void SetTimeUpToRecoveryLabel()
    {
        var full = CurrentStamina >= MaxStamina;
        GameHelper.SetActive(StaminaRecoverTimeObject, !full);
        if (full || StaminaRecoverTimeLabel == null) return;
        var left = StaminaHelper.GetTimeUpToRecovery();
        StaminaRecoverTimeLabel.Text = $"{left.Minutes}:{left.Seconds:D2}";
    }

    private static void Say(Label? label, long number)
    {
        if (label != null) label.Text = Math.Min(number, MenuDefines.MaxDisplayNum).ToString("#,0");
    }
}
