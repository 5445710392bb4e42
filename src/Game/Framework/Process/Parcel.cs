namespace Plinth.Process;

public interface IParcel
{
    bool IsType(Type type);
    bool CanOpen { get; }
    void Pack<T>(T data);
    T? Open<T>();
}

/// <summary>Carries one object from scene to scene. The receiver opens it as the type it expects.</summary>
public class Parcel : IParcel
{
    public Parcel() { }

    public Parcel(object? contents) => Contents = contents;

    public object? Contents { get; protected set; }

    /// <summary>Checks for the exact type: a derived one doesn't match.</summary>
    public virtual bool IsType(Type type) => CanOpen && Contents!.GetType() == type;
    public virtual bool CanOpen => Contents != null;
    public virtual void Pack<T>(T data) => Contents = data;
    public virtual T? Open<T>() => Contents is T data ? data : default;
}

public class Parcel<T> : Parcel
{
    public void Pack(T data) => Pack<T>(data);
    public T? Open() => Open<T>();
}
