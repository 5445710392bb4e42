using System.Reflection;

namespace Sixfold.Engine;

/// <summary>A field or property that a layout may set: [Scene] ones, all of a plain record, and the public ones of the engine's own components.</summary>
internal sealed class Member
{
    private static readonly Dictionary<Type, Member[]> Known = [];

    private readonly MemberInfo _info;

    private Member(MemberInfo info) => _info = info;

    public string Name => _info.Name;
    public Type Type => _info is FieldInfo f ? f.FieldType : ((PropertyInfo)_info).PropertyType;
    /// <summary>Inherited from an engine class, which fills it itself.</summary>
    public bool OfEngine => _info.DeclaringType!.Assembly == typeof(Component).Assembly;
    public object? Get(object owner) => _info is FieldInfo f ? f.GetValue(owner) : ((PropertyInfo)_info).GetValue(owner);
    public void Set(object owner, object? value)
    {
        if (_info is FieldInfo f) f.SetValue(owner, value);
        else ((PropertyInfo)_info).SetValue(owner, value);
    }

    /// <summary>How names are compared: without underscores and case.</summary>
    public static string Plain(string name) => name.Replace("_", "").ToLowerInvariant();

    public static Member? Find(Type type, string name) => Array.Find(Of(type), m => Plain(m.Name) == Plain(name));

    public static Member[] Of(Type type)
    {
        if (Known.TryGetValue(type, out var known)) return known;
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new List<Member>();
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
            found.AddRange(t.GetMembers(own).Where(Settable).Select(m => new Member(m)).Where(m => found.All(f => f.Name != m.Name)));
        return Known[type] = [.. found];
    }

    private static bool Settable(MemberInfo m)
    {
        if (m is not (FieldInfo { IsInitOnly: false } or PropertyInfo { CanWrite: true }) || m.Name[0] == '<') return false;
        if (m is PropertyInfo p && p.GetIndexParameters().Length > 0) return false;
        if (m.IsDefined(typeof(SceneAttribute))) return true;
        var open = m is FieldInfo { IsPublic: true } || m is PropertyInfo { SetMethod.IsPublic: true };
        return open && (!typeof(Component).IsAssignableFrom(m.DeclaringType) || m.DeclaringType!.Assembly == typeof(Component).Assembly);
    }
}
