using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The header's numbers, updated once a second and whenever something was spent or came in.</summary>
public sealed partial class UIMenuHeader
{
    private const float UpdateSeconds = 1;

    [Scene] public Label? GradeNumber, StaminaNumber, StaminaMaxNumber, GemCountNumber, CoinCountNumber, StaminaRecoverTimeLabel, TimesOfDayNumber;
    [Scene] public SceneObject? StaminaRecoverTimeObject;
    [Scene] public UIGauge? StaminaGauge, BatteryGauge;
    /// <summary>The corner with the clock and the battery. It is as wide as its content.</summary>
    [Scene] public Transform? BatteryCanvasTrans;
    /// <summary>Shown while the battery is charging or full.</summary>
    [Scene] public Image? BatteryIcon;
    [Scene] public Badge? FightersQuestBadge;
    /// <summary>The number's colour while there is more stamina than the maximum.</summary>
    [Scene] public Color StaminaOverColor = Color.White;

    public int CurrentStamina => StaminaHelper.GetStamina();
    public int MaxStamina => gv.Instance?.My?.MaxStamina ?? 0;
    public BatteryStatus BatteryStatus => Device.Battery;
    public float BatteryLevel => Device.BatteryLevel;
    public DateTime CurrentDate => Director.CurrentTime;
    public int CurrentMinute => CurrentDate.Minute;

    /// <summary>The numbers that change whenever something is spent or comes in.</summary>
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
            SetBattery_();
            SetTimesOfDay_();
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

    /// <summary>A machine without a battery shows none.</summary>
    private void SetBattery_()
    {
        var status = BatteryStatus;
        GameHelper.SetActive(BatteryGauge, status != BatteryStatus.Unknown);
        GameHelper.SetActive(BatteryIcon, status is BatteryStatus.Full or BatteryStatus.Charging);
        BatteryGauge?.SetValue(status switch { BatteryStatus.Unknown => 0, BatteryStatus.Full => 1, _ => BatteryLevel });
    }

    private void SetTimesOfDay_()
    {
        if (TimesOfDayNumber != null) TimesOfDayNumber.Text = CurrentDate.ToString("HH:mm");
    }

    private static void Say(Label? label, long number)
    {
        if (label != null) label.Text = Math.Min(number, MenuDefines.MaxDisplayNum).ToString("#,0");
    }
}
