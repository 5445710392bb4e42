using System.Reflection;
using System.Runtime.Loader;
using Sixfold.Game.FightLab;

namespace Sixfold.Desktop;

/// <summary>The game once more, with statics of its own. Two of them play on one thread as they would in two programs.</summary>
internal sealed class WholeClient
{
    private readonly Func<Dictionary<string, string>, Func<Action<byte[]?>, Action<byte[]?>>, Func<string?>> _begin;

    public WholeClient()
    {
        var own = new Context();
        var side = own.LoadFromAssemblyName(typeof(OnlineSide).Assembly.GetName()).GetType(typeof(OnlineSide).FullName!)!;
        _begin = side.GetMethod(nameof(OnlineSide.Begin))!.CreateDelegate<Func<Dictionary<string, string>, Func<Action<byte[]?>, Action<byte[]?>>, Func<string?>>>();
    }

    /// <summary>See <see cref="OnlineSide.Begin"/>. What ran before is gone, as after a kill.</summary>
    public Func<string?> Begin(Dictionary<string, string> how, Func<Action<byte[]?>, Action<byte[]?>> rooms) => _begin(how, rooms);

    private sealed class Context : AssemblyLoadContext
    {
        protected override Assembly? Load(AssemblyName name) =>
            name.Name?.StartsWith("Sixfold.", StringComparison.Ordinal) == true ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;
    }
}
