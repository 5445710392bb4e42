namespace Client.Scenes.Fight;

/// <summary>The power that a unit has gained; the number rises over it.</summary>
public sealed class PowerUpPopup : Component
{
    private const float RiseSeconds = 0.7f, StaySeconds = 0.3f, Height = 110;
    private static readonly Color Gain = new(1, 0, 0), Trigger = new(0, 0.5f, 0.1f), Shield = new(0, 0.5f, 1);

    private readonly StateStack _fsm = new();

    /// <summary>The number, and its copy that grows and fades.</summary>
    [Scene] public Label? Power, PowerZoom;
    [Scene] public Transform? PopupBase;
    [Scene] public SceneObject? ShieldImage;

    public ModelFight? Model { get; set; }
    public UnitContext? Unit { get; set; }
    public PlayerContext? Player { get; set; }
    public Vector3 Position { get; set; }

    public void Setup(ModelFight model, UnitContext unit, int power, Vector3 position, CommandAddPower.Reason reason)
    {
        (Model, Unit, Player, Position) = (model, unit, unit.Player, position);
        if (PopupBase != null) PopupBase.LocalPosition = position;
        GameHelper.SetActive(ShieldImage, reason == CommandAddPower.Reason.Shield);
        var colour = reason switch { CommandAddPower.Reason.Trigger => Trigger, CommandAddPower.Reason.Shield => Shield, _ => Gain };
        Write(Power, power, colour);
        Write(PowerZoom, power, colour);
        Zoom(0);
        _fsm.Init(CoPlate());
    }

    protected override void OnFrame() => _fsm.Tick();

    private IEnumerator CoPlate()
    {
        if (Player?.Camera3D is var camera && camera != null) Transform.Rotation = camera.Transform.Rotation;
        for (var t = 0f; t < 1;)
        {
            t = MathF.Min(1, t + Director.DeltaTime / RiseSeconds);
            if (PopupBase != null) PopupBase.LocalPosition = Position with { Y = CardTweener.Ease1(Ease.OutQuad, 0, Height, t) };
            Zoom(t);
            yield return null;
        }

        yield return SharedCoroutines.WaitForSeconds(StaySeconds);
        GameHelper.SetActive(this, false);
        Model!.DelObject(Object);
    }

    private void Zoom(float t)
    {
        if (PowerZoom == null) return;
        PowerZoom.Transform.LocalScale = new(1 + t);
        PowerZoom.Color = PowerZoom.Color.WithAlpha(1 - t);
    }

    private static void Write(Label? label, int power, Color colour)
    {
        if (label != null) (label.Text, label.Color) = ($"+{power}", colour);
    }
}
