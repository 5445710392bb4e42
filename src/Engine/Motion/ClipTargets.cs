using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Sixfold.Engine;

/// <summary>Writes a value, or a sprite's name, into one property.</summary>
internal delegate void ClipWriter(EngineObject target, Vector4 value, string text);

/// <summary>What a track can move: the properties that each node has, and the numbers of its components.</summary>
internal static class ClipTargets
{
    private static readonly ConditionalWeakTable<Transform, Rest> Rests = new();

    private static readonly Dictionary<string, ClipWriter> Own = new()
    {
        ["place"] = static (o, v, _) => ((Transform)o).AnchoredPosition = v.AsVector3(),
        ["move"] = static (o, v, _) => Rests.GetOrCreateValue((Transform)o).Move((Transform)o, v.AsVector3()),
        ["turn"] = static (o, v, _) => ((Transform)o).LocalAngles = v.AsVector3(),
        ["scale"] = static (o, v, _) => ((Transform)o).LocalScale = v.AsVector3(),
        ["size"] = static (o, v, _) => ((Transform)o).Resize(v.X, v.Y),
        ["active"] = static (o, v, _) => ((Transform)o).Object.Active = v.X > 0,
        ["alpha"] = static (o, v, _) => ((Group)o).Alpha = v.X,
        ["color"] = static (o, v, _) => ((Graphic)o).Color = new(v.X, v.Y, v.Z, v.W),
        ["enabled"] = static (o, v, _) => ((Graphic)o).Enabled = v.X > 0,
        ["sprite"] = static (o, _, name) => ((Image)o).Sprite = LayoutAssets.Find(typeof(Sprite), name) as Sprite,
    };

    private static readonly Dictionary<(Type, string), ClipWriter?> Members = [];

    public static IReadOnlyCollection<string> Names => Own.Keys;

    /// <summary>The object that a track writes to, and how. Null if the node has no such property.</summary>
    public static (EngineObject Target, ClipWriter Write)? Find(Transform node, string property)
    {
        if (!Own.TryGetValue(property, out var write)) return FindMember(node, property);
        EngineObject? target = property switch
        {
            // Alpha fades a node with everything below it.
            "alpha" => node.Object.GetOrAdd<Group>(),
            "color" or "enabled" => node.Object.Get<Graphic>(),
            "sprite" => node.Object.Get<Image>(),
            _ => node,
        };
        return target == null ? null : (target, write);
    }

    private static (EngineObject, ClipWriter)? FindMember(Transform node, string property)
    {
        if (property.Split('.') is not [var type, var member]) return null;
        foreach (var c in node.Object.Components)
            if (IsA(c.GetType(), type) && Member(c.GetType(), member) is { } write) return (c, write);
        return null;
    }

    private static bool IsA(Type? type, string name)
    {
        while (type != null && type.Name != name) type = type.BaseType;
        return type != null;
    }

    private static ClipWriter? Member(Type type, string name)
    {
        if (Members.TryGetValue((type, name), out var known)) return known;
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase;
        MemberInfo? member = type.GetProperty(name, any) is { CanWrite: true } property ? property : type.GetField(name, any);
        return Members[(type, name)] = member == null ? null : Compile(member);
    }

    private static ClipWriter? Compile(MemberInfo member)
    {
        var target = Expression.Parameter(typeof(EngineObject));
        var value = Expression.Parameter(typeof(Vector4));
        var place = Expression.MakeMemberAccess(Expression.Convert(target, member.DeclaringType!), member);
        var x = Expression.Field(value, nameof(Vector4.X));
        Expression? result =
            place.Type == typeof(bool) ? Expression.GreaterThan(x, Expression.Constant(0f)) :
            place.Type.IsPrimitive ? Expression.Convert(x, place.Type) :
            place.Type == typeof(Color) ? Expression.New(typeof(Color).GetConstructors()[0], "XYZW".Select(part => Expression.Field(value, part.ToString()))) :
            null;
        return result == null
            ? null
            : Expression.Lambda<ClipWriter>(Expression.Assign(place, result), target, value, Expression.Parameter(typeof(string))).Compile();
    }

    /// <summary>Where a node rests while clips move it. If code has put it elsewhere in between, it rests there.</summary>
    private sealed class Rest
    {
        private Vector3? _written;
        private Vector3 _place;

        public void Move(Transform node, Vector3 offset)
        {
            if (node.AnchoredPosition != _written) _place = node.AnchoredPosition;
            _written = node.AnchoredPosition = _place + offset;
        }
    }
}
