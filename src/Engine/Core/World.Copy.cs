using System.Collections;
using System.Reflection;

namespace Sixfold.Engine;

/// <summary>
/// Live copies: [Scene] members are copied, references inside the tree point into the copy, assets are shared, all else is as after construction.
/// A copy gets its own arrays, lists, maps and plain records.
/// </summary>
public static partial class World
{
    private static readonly Dictionary<Type, FieldInfo[]> SceneFields = [];

    /// <summary>Copies the whole object that carries the template. The copy keeps its name and active flag and is live at once.</summary>
    public static T Copy<T>(T template, Transform? parent = null) where T : EngineObject
    {
        if (template is not (SceneObject or Component)) return CopyAsset(template);
        var from = template is Component c ? c.Object : (SceneObject)(EngineObject)template;
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var root = CopyTemplate(from, twins);
        if (parent != null) root.Transform.SetParent(parent, false);
        else Active.Take(root);
        if (parent == null) root.Enliven();
        return (T)twins[template];
    }

    /// <summary>A template copy: no hooks run and it belongs to no scene.</summary>
    internal static SceneObject CopyTemplate(SceneObject from, Dictionary<object, object> twins)
    {
        var root = Shape(from, null, twins);
        FillShapes(twins);
        return root;
    }

    /// <summary>Several trees whose fields refer to each other.</summary>
    internal static SceneObject[] CopyTemplates(IEnumerable<SceneObject> from)
    {
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var roots = from.Select(f => Shape(f, null, twins)).ToArray();
        FillShapes(twins);
        return roots;
    }

    private static void FillShapes(Dictionary<object, object> twins)
    {
        foreach (var (old, made) in twins.ToArray())
            if (old is Component c) CopyFields(c, made, twins);
    }

    private static T CopyAsset<T>(T template) where T : EngineObject =>
        template is Asset asset && asset.CopySelf() is T copy ? copy : throw new ArgumentException($"{template} can't be copied");

    private static SceneObject Shape(SceneObject from, Transform? parent, Dictionary<object, object> twins)
    {
        var o = SceneObject.Template(from.Name, parent);
        o.Layer = from.Layer;
        o.Tag = from.Tag;
        o.Active = from.Active;
        o.Transform.Take(from.Transform);
        twins[from] = o;
        twins[from.Transform] = o.Transform;
        foreach (var c in from.Components)
        {
            if (c is Transform || c.Gone) continue;
            var made = (Component)Activator.CreateInstance(c.GetType(), true)!;
            o.Attach(made);
            twins[c] = made;
        }

        for (var i = 0; i < from.Transform.Count; i++) Shape(from.Transform[i].Object, o.Transform, twins);
        return o;
    }

    private static void CopyFields(object from, object to, Dictionary<object, object> twins)
    {
        foreach (var field in FieldsOf(from.GetType())) field.SetValue(to, CopyValue(field.GetValue(from), twins));
    }

    /// <summary>[Scene] fields and the backing fields of [Scene] properties, private and inherited ones too.</summary>
    private static FieldInfo[] FieldsOf(Type type)
    {
        if (SceneFields.TryGetValue(type, out var known)) return known;
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new List<FieldInfo>();
        var plain = !typeof(EngineObject).IsAssignableFrom(type);
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
        {
            var stores = t.GetProperties(own).Where(p => p.GetCustomAttribute<SceneAttribute>() != null)
                .SelectMany(p => new[] { $"<{p.Name}>k__BackingField", "_" + char.ToLowerInvariant(p.Name[0]) + p.Name[1..] }).ToHashSet();
            found.AddRange(t.GetFields(own).Where(f => plain || f.GetCustomAttribute<SceneAttribute>() != null || stores.Contains(f.Name)));
        }

        return SceneFields[type] = [.. found];
    }

    private static object? CopyValue(object? value, Dictionary<object, object> twins)
    {
        if (value == null || value is string || value is Delegate || value is Type) return value;
        if (twins.TryGetValue(value, out var twin)) return twin;
        var type = value.GetType();
        if (value is EngineObject || type.IsPrimitive || type.IsEnum) return value;
        if (value is Array array) return CopyArray(array, twins);
        if (type.IsValueType && !HasReferences(type)) return value;
        var copy = type.IsValueType ? value : Twin(value, type, twins);
        switch (copy)
        {
            case IDictionary map when value is IDictionary old && !ReferenceEquals(map, old):
                foreach (DictionaryEntry e in old) map[CopyValue(e.Key, twins)!] = CopyValue(e.Value, twins);
                return map;
            case IList list when value is IList old && !ReferenceEquals(list, old):
                foreach (var item in old) list.Add(CopyValue(item, twins));
                return list;
        }

        CopyFields(value, copy, twins);
        return copy;
    }

    private static object Twin(object value, Type type, Dictionary<object, object> twins) => twins[value] = Activator.CreateInstance(type, true)!;

    private static Array CopyArray(Array array, Dictionary<object, object> twins)
    {
        var copy = (Array)array.Clone();
        twins[array] = copy;
        var item = array.GetType().GetElementType()!;
        if (array.Rank == 1 && (!item.IsValueType || HasReferences(item)))
            for (var i = 0; i < copy.Length; i++) copy.SetValue(CopyValue(array.GetValue(i), twins), i);
        return copy;
    }

    private static bool HasReferences(Type type) => !type.IsPrimitive && !type.IsEnum &&
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(f => !f.FieldType.IsValueType || (f.FieldType != type && HasReferences(f.FieldType)));
}
