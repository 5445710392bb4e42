using System.Reflection;

namespace Sixfold.Engine;

/// <summary>Which hooks a class overrides: those it doesn't override cost nothing.</summary>
internal sealed class Hooks
{
    private static readonly Dictionary<Type, Hooks> Known = [];

    public readonly bool Frame, Late, Start, Pause;
    public readonly int Order;

    private Hooks(Type type)
    {
        bool Has(string name) => type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
        Frame = Has(nameof(Component.OnFrame));
        Late = Has(nameof(Component.OnLate));
        Start = Has(nameof(Component.OnStart));
        Pause = Has(nameof(Component.OnPause));
        Order = type.GetCustomAttribute<ScriptOrderAttribute>()?.ExecutionOrder ?? 0;
    }

    public static Hooks Of(Type type) => Known.TryGetValue(type, out var hooks) ? hooks : Known[type] = new Hooks(type);
}
