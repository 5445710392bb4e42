namespace Sixfold.Engine;

/// <summary>What a control looks like in each state.</summary>
public enum Look { Colors, Sprites, Triggers }

/// <summary>Something to touch that shows its state.</summary>
public abstract class Control : Component, IDown, IUp, IEnter, IExit
{
    [Scene] public bool Interactable { get; set; } = true;
    /// <summary>The graphic that shows the state.</summary>
    [Scene] public Graphic? Face { get; set; }
    [Scene] public Look Look { get; set; }
    /// <summary>Animator triggers, sprites or colours for each state, by name: Normal, Over, Pressed, Selected, Disabled.</summary>
    [Scene] public Dictionary<string, object> States { get; set; } = [];

    /// <summary>It and all groups above let it be used.</summary>
    public bool Usable => Running && Interactable && Group.Unlocked(Object);

    public virtual void OnDown(PointerEvent e) { }
    public virtual void OnUp(PointerEvent e) { }
    public virtual void OnEnter(PointerEvent e) { }
    public virtual void OnExit(PointerEvent e) { }
}
