namespace Client.Scenes.Fight;

/// <summary>The power of the units in a battle, counting towards each new value. Both sides' totals are side by side in the middle.</summary>
public sealed class UIBattlePower : Component
{
    [Scene] public Label? Value;
    /// <summary>For a power below, at and above its first value.</summary>
    [Scene] public Color[] BorderColors = [];
    [Scene] public float Duration = 0.5f;

    private PlayerContext? _player;
    private bool _isOverwrite;
    private int _currentPower, _borderPower, _expected, _promised;
    private float _ratio;

    public UnitContext?[] Units { get; private set; } = [];
    public int RequestPower { get; private set; }
    public int DisplayPower { get; private set; } = -1;
    /// <summary>The number shows a value that was set, no longer its units' power.</summary>
    public bool IsFalling => _isOverwrite;
    /// <summary>The units' power. From aiming until the blow it includes what abilities are sure to add.</summary>
    public int Power => Math.Max(Units.OfType<UnitContext>().Sum(unit => unit.TotalPower) + _expected, _promised);
    /// <summary>What abilities may add on top of that.</summary>
    public int Chance { get; private set; }
    public int BasePower => Units.OfType<UnitContext>().Sum(unit => unit.Power);
    public bool IsActive => Object != null && Object.Active;
    /// <summary>Still counting. A hidden number never counts.</summary>
    public bool IsBusy => Object != null && Object.Showing && DisplayPower != RequestPower;

    public void Setup(PlayerContext player, UnitContext?[]? units)
    {
        Reset();
        (_player, Units) = (player, units ?? []);
        _borderPower = Power;
    }

    public void Reset() => (_isOverwrite, RequestPower, _currentPower, _ratio, DisplayPower, _expected, _promised, Chance) = (false, 0, 0, 0, -1, 0, 0, 0);

    /// <summary>Players compare totals while they aim, so the sum appears at once.</summary>
    public void Expect(int power, int chance)
    {
        (_expected, Chance) = (power, chance);
        (RequestPower, _ratio) = (Power, 1);
    }

    /// <summary>Keeps the total that was shown while aiming until <see cref="Settle"/>: the abilities that add to it come one by one.</summary>
    public void Promise() => (_promised, _expected) = (Power, 0);
    public void Settle() => (_promised, Chance) = (0, 0);

    /// <summary>Counts from the shown number to this value. The first one appears at once: players read it beside the cards while they aim.</summary>
    public void SetPower(int value, bool overwrite) =>
        (_isOverwrite, _ratio, RequestPower, _currentPower) = (overwrite, DisplayPower < 0 ? 1 : 0, value, DisplayPower);

    public bool ConstainsUnit(int uniqueId) => Array.Exists(Units, unit => UnitContext.IsValid(unit) && unit.UniqueId == uniqueId);

    public void RemoveByUniqueId(int uniqueId)
    {
        Units = [.. Units.Where(unit => UnitContext.IsValid(unit) && unit.UniqueId != uniqueId)];
        _borderPower = BasePower;
    }

    protected override void OnFrame()
    {
        if (!_isOverwrite && Power != RequestPower) SetPower(Power, false);
        var shown = RequestPower;
        if (_ratio < 1)
        {
            shown = (int)MathF.Floor(float.Lerp(Math.Max(0, _currentPower), RequestPower, _ratio));
            _ratio = Math.Min(1, _ratio + Clock.Delta / Duration * (_player?.TimeScale ?? 1));
        }

        if (shown == DisplayPower) return;
        DisplayPower = shown;
        if (Value == null) return;
        Value.Text = $"{shown}";
        var color = RequestPower > _borderPower && shown > _borderPower ? 2 : RequestPower >= _borderPower || shown >= _borderPower ? 1 : 0;
        if (color < BorderColors.Length) Value.Color = BorderColors[color];
    }
}

/// <summary>The power of some units, without counting.</summary>
public sealed class UIBattlePowerWithChoose : Component
{
    [Scene] public Label? Value;

    public UnitContext?[] Units { get; private set; } = [];
    public int Power => Units.OfType<UnitContext>().Sum(unit => unit.TotalPower);

    public void SetPower(UnitContext?[] units)
    {
        Units = units;
        if (Value != null) Value.Text = $"{Power}";
    }
}
