namespace Plinth.Foundation;

/// <summary>Sits where touches hit, for a component that is elsewhere.</summary>
public sealed class BehaviourProxy : Component
{
    [Scene] private Component? _behaviour;
    [Scene] public long TagId;
    [Scene] public string TagName = "";

    public void SetBehaviour(Component? behaviour) => _behaviour = behaviour;
    public T? GetAs<T>() where T : class => _behaviour == null ? null : _behaviour as T;
    public static T? GetAs<T>(BehaviourProxy? proxy) where T : class => proxy?.GetAs<T>();
}
