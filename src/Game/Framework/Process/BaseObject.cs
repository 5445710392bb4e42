namespace Plinth.Process;

/// <summary>A scene object with state stacks of its own. Ids run 1, 2, 3 over all of them, in order of creation.</summary>
public class BaseObject : Component
{
    private static long _instanceMasterId;

    static BaseObject() => World.Resetting += () => _instanceMasterId = 0;

    public static long InstanceMasterId => _instanceMasterId;
    public long InstanceUniqueId { get; } = ++_instanceMasterId;

    [Scene] public bool Visible = true;
    public StateStack[] Hfsm = [new()];
    public float Dt;

    public StateStack Fsm => Hfsm[0];
    public virtual bool IsVisible => Visible;

    protected override void OnDestroyed()
    {
        foreach (var stack in Hfsm) stack?.Term();
    }

    public virtual void SetActive(bool value) => GameHelper.SetActive(Object, value);
    public virtual void SetVisible(bool value) => Visible = value;
    public virtual void Tick(float dt) => Dt = dt;
}
