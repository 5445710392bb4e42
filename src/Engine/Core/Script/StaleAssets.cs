using System.Collections;
using System.Reflection;

namespace Sixfold.Engine;

/// <summary>Finds assets that were freed with their bundle although something that outlives all scenes still holds them: bare cards, and no error.</summary>
internal static class StaleAssets
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const int Depth = 3;

    public static string? First() =>
        (from root in World.Kept.Roots
         from component in root.All<Component>(Reach.Below)
         where component.Running
         from asset in HeldBy(component, Depth)
         where asset.Gone
         select $"{component} holds {asset}, which is gone").FirstOrDefault();

    private static IEnumerable<Asset> HeldBy(object holder, int depth)
    {
        for (var type = holder.GetType(); type != null && type != typeof(Component) && type != typeof(object); type = type.BaseType)
            foreach (var field in type.GetFields(Own).Where(static field => field.FieldType.IsClass))
                foreach (var asset in In(field.GetValue(holder), depth)) yield return asset;
    }

    private static IEnumerable<Asset> In(object? value, int depth) => value switch
    {
        Asset asset => [asset],
        null or EngineObject or Delegate or string => [],
        _ when depth == 0 => [],
        IList list => IsPlain(list) ? [] : list.Cast<object?>().SelectMany(item => In(item, depth - 1)),
        _ when IsOurs(value) => HeldBy(value, depth - 1),
        _ => [],
    };

    /// <summary>Numbers hold nothing, and may be many.</summary>
    private static bool IsPlain(IList list) => list.GetType() is { IsArray: true } array && array.GetElementType()!.IsValueType;

    private static bool IsOurs(object value) => value.GetType().Assembly.GetName().Name!.StartsWith(nameof(Sixfold), StringComparison.Ordinal);
}
