namespace Client.Scenes.Fight;

/// <summary>The badge of a unit on its circle: grade, power, critical. It keeps its size on the screen wherever the camera is.</summary>
public sealed class UIUnitPower : Component
{
    public enum ValueColor
    {
        Normal = 0, PowerUp = 1, PowerDown = 2,
    }

    private const float BoardScale = 1.9f, FlatScale = 1.8f;

    [Scene] public bool Is3D = true;
    [Scene] private Image? _gradeIcon;
    [Scene] private Label? _valueLabel, _criticalValueLabel;
    [Scene] private SceneObject? _criticalIcon;
    /// <summary>By <see cref="ValueColor"/>.</summary>
    [Scene] private Color[] _colors = [];
    private Camera? _camera;
    private int _lastPower = -1;
    private long _lastUnitId = -1;

    public UnitContext? Unit { get; set; }

    public void Setup(UnitContext? unit, bool is3D)
    {
        (Unit, Is3D) = (unit, is3D);
        if (!UnitContext.IsValid(unit)) return;
        _camera = is3D ? unit.Player?.Camera3D : unit.Player?.Camera2D;
        if (!is3D && Object != null) (Transform.LocalScale, Transform.LocalAngles) = (new(FlatScale, FlatScale, 1), Vector3.Zero);
        if (_gradeIcon != null) _gradeIcon.Sprite = GameData.GetSpriteFromAtlas(GameData.GetGradeIconName(unit.Grade));
    }

    protected override void OnFrame()
    {
        if (_valueLabel == null) return;
        if (!UnitContext.IsValid(Unit))
        {
            _valueLabel.Text = "";
            return;
        }

        GameHelper.SetActive(_criticalIcon, Unit.Critical > 1);
        if (Unit.Critical > 1 && _criticalValueLabel != null) _criticalValueLabel.Text = $"{Unit.Critical}";
        var power = Unit.TotalPower;
        if (power == _lastPower && Unit.Id == _lastUnitId) return;
        (_lastPower, _lastUnitId) = (power, Unit.Id);
        _valueLabel.Text = $"{power}";
        _valueLabel.Color =
            _colors.SafeGetElementAt((int)(power > Unit.Power ? ValueColor.PowerUp : power < Unit.Power ? ValueColor.PowerDown : ValueColor.Normal));
    }

    protected override void OnLate()
    {
        if (!Is3D || _camera == null || !UnitContext.IsValid(Unit)) return;
        var scale = Unit.Player?.CameraControl?.IsOverLookingAngle == true
            ? Vector3.Distance(_camera.Transform.Position, Transform.Position) / FightUtil.EqualMagnitudeDistanceTo(_camera) : BoardScale;
        Transform.LocalScale = new(scale, scale, 1);
    }
}
