namespace Client.Scenes.Fight;

/// <summary>A unit that stands upright on its circle during a battle.</summary>
public sealed partial class Substance : TaskNode
{
    public UnitContext? Unit { get; private set; }

    public void Setup(UnitContext unit, Client.Scripts.IllustKit? illustKit, bool is3D) => Unit = NotBuilt.Answer(unit);
    public void SetColor(Color color) => NotBuilt.Answer();
}

/// <summary>Shows what holds the unit on a circle back.</summary>
public sealed partial class StatusVFXController : TaskNode
{
    public void SetCard(CardNodes? card) => NotBuilt.Answer();
}
