using System.Collections;

namespace Sixfold.Engine;

public sealed partial class Transform : IReadOnlyList<Transform>
{
    private readonly List<Transform> _children = [];
    private Transform? _parent;

    public Transform? Parent { get => _parent; set => SetParent(value, true); }

    public int Count => _children.Count;
    public Transform this[int index] => _children[index];

    /// <summary>The place among the siblings: later ones are drawn above earlier ones.</summary>
    public int Index
    {
        get => _parent == null ? Object.Scene?.IndexOf(Object) ?? 0 : _parent._children.IndexOf(this);
        set
        {
            if (_parent == null) return;
            _parent._children.Remove(this);
            _parent._children.Insert(Math.Clamp(value, 0, _parent._children.Count), this);
            Reordered(_parent);
        }
    }

    /// <summary>
    /// Moves the object below another one, or to the top of its scene.
    /// <paramref name="keep"/>: it stays where it is in the world, otherwise its local placement stays as it is.
    /// </summary>
    public void SetParent(Transform? parent, bool keep)
    {
        if (ReferenceEquals(parent, _parent) || Gone) return;
        for (var p = parent; p != null; p = p._parent)
            if (ReferenceEquals(p, this)) throw new InvalidOperationException($"{Name} can't stand below itself");
        var (place, turn, scale) = keep ? (Position, Rotation, Scale) : default;
        var old = _parent;
        var scene = old?.Object.Scene ?? Object.Scene;
        old?._children.Remove(this);
        if (old == null) Object.Scene?.Drop(Object);
        _parent = parent;
        parent?._children.Add(this);
        if (parent == null) (scene ?? World.Active).Take(Object);
        else Object.SetScene(parent.Object.Scene);
        Moved();
        if (keep)
        {
            Position = place;
            Rotation = turn;
            var above = parent?.Scale ?? Vector3.One;
            LocalScale = new(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));
        }

        if (old != null) Reordered(old);
        if (parent != null) Reordered(parent);
        if (parent?.Object.Live == true && !Object.Live) Object.Enliven();
        else Object.Refresh();
    }

    /// <summary>The child at a path such as "Frame/Title", hidden ones too.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at._children.Find(c => c.Name == name);
            if (at == null) return null;
        }

        return at;
    }

    /// <summary>The names from the root down to here, joined by slashes.</summary>
    public string Path => _parent == null ? Name : _parent.Path + "/" + Name;

    internal void Lose(Transform child)
    {
        _children.Remove(child);
        Reordered(this);
    }

    private static void Reordered(Transform parent)
    {
        World.Version++;
        Arranger.Resized(parent);
    }

    public IEnumerator<Transform> GetEnumerator() => _children.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
