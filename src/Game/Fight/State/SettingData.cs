namespace Client.Scenes.Fight;

/// <summary>Everything that a fight needs to know before its first command. A menu makes it, the fight keeps it.</summary>
public sealed partial class SettingData
{
    /// <summary>The file of the fight to resume; empty for a new one.</summary>
    public string SavedFilePath = "";
    /// <summary>Resumed after the program was restarted; not stored.</summary>
    public bool Reboot;
    public DateTime StartTime = Director.CurrentTime;
    public FightType FightType = FightType.Debug;
    public FightRole Role = FightRole.Player;
    public bool IsSinglePlayer = true;
    /// <summary>The saved fight's text, if its file couldn't be written.</summary>
    public string? Unsaved;
    /// <summary>Of the story or special fight that this is.</summary>
    public long FightId;
    public string RoomName = "", NextRoomName = "";
    /// <summary>Who moves first.</summary>
    public long PreemptiveUserId;
    /// <summary>1 = thinking time is limited.</summary>
    public int TimerMode;
    /// <summary>0 off, 1 on, 2 on and fast.</summary>
    public int AutoMode;
    /// <summary>0 = none. For sides that the computer plays, the bits of value 1 and 2 say whether P1 and P2 change cards.</summary>
    public int MulliganMode = 3;
    /// <summary>P1 is the local user.</summary>
    public Player[] Players = [new(), new()];
    public Mission[] Missions = [new(), new(), new()];
    /// <summary>Only the result is shown.</summary>
    public bool IsQuickFight;
    /// <summary>Bonds with the opponent.</summary>
    public int Level, Point;
    public long SeasonEventId;

    public SettingData() { }
    public SettingData(string savedFilePath) => SavedFilePath = savedFilePath;

    public Player? P1 { get => Players.SafeGetElementAt(0); set => SetPlayer(0, value); }
    public Player? P2 { get => Players.SafeGetElementAt(1); set => SetPlayer(1, value); }
    public long StoryId => FightId;
    public long ExtraId => FightId;
    public bool IsPlayer => Role == FightRole.Player;
    public bool IsMultiPlayer => !IsSinglePlayer;
    public bool TimeLimitRequired => TimerMode == 1;
    public bool ShouldMulligan => MulliganMode != 0;
    public bool SkipMulligan { get => !ShouldMulligan; set => MulliganMode = value ? 0 : 3; }

    /// <summary>Damage limits and power adjustments of a special fight; 0 and 0 change nothing.</summary>
    public void SetRule(long ruleId, long adjustmentId)
    {
        var rule = GameData.FightRuleTable?[(int)ruleId];
        var adjustment = GameData.FightPowerAdjustmentTable?[(int)adjustmentId];
        for (var i = 0; i < Players.Length; i++)
        {
            var player = Players[i];
            if (rule != null)
                (player.MaxDamage, player.InitialDamage, player.InitialUsedCb) = (rule.MaxDamages[i], rule.InitialDamages[i], rule.InitialUsedCbs[i]);
            if (adjustment != null) player.PowerAdjustment = adjustment.Values[i];
        }
    }

    private void SetPlayer(int index, Player? value)
    {
        if (value != null && index < Players?.Length) Players[index] = value;
    }

    /// <summary>A card of a deck, and the trigger it carries there.</summary>
    public record struct DeckItem : IFormed
    {
        public long UnitId;
        public byte TriggerId;

        public DeckItem(long unitId, byte triggerId) => (UnitId, TriggerId) = (unitId, triggerId);

        public void Fields(IForm f)
        {
            f.Long("UnitId", ref UnitId);
            f.Byte("TriggerId", ref TriggerId);
        }
    }

    public sealed record Mission : IFormed
    {
        public long Id;
        public bool Cleared;

        public void Fields(IForm f)
        {
            f.Long("Id", ref Id);
            f.Bool("Cleared", ref Cleared);
        }
    }
}
