using System.Reflection;
using System.Runtime.Loader;
using Sixfold.Game.FightLab;

namespace Sixfold.Desktop;

/// <summary>
/// The game once more, with statics of its own. Two of them play on one thread as they would in two programs. Only .NET's own types pass in and out.
/// </summary>
internal sealed class WholeClient
{
    private readonly Context _own = new();

    /// <summary>See <see cref="OnlineSide.Begin"/>. What ran before is gone, as after a kill.</summary>
    public Func<string?> Begin(Dictionary<string, string> how, Func<Action<byte[]?>, Action<byte[]?>> rooms) =>
        Copy<Func<Dictionary<string, string>, Func<Action<byte[]?>, Action<byte[]?>>, Func<string?>>>(typeof(OnlineSide), nameof(OnlineSide.Begin))(how, rooms);

    /// <summary>See <see cref="ScriptSide.Open"/>.</summary>
    public Func<string?, string?> Open(
        Dictionary<string, string> how, HttpMessageHandler http, Func<Action<byte[]?>, Action<byte[]?>> rooms, Action<string> print) =>
        Copy<Func<Dictionary<string, string>, HttpMessageHandler, Func<Action<byte[]?>, Action<byte[]?>>, Action<string>, Func<string?, string?>>>(typeof(ScriptSide), nameof(ScriptSide.Open))(how, http, rooms, print);

    /// <summary>See <see cref="PartnerClient.Open"/>.</summary>
    public Func<double, bool> OpenPartner(
        Dictionary<string, string> how, HttpMessageHandler http, Func<Action<byte[]?>, Action<byte[]?>> rooms, Func<string, string?> ask) =>
        Copy<Func<Dictionary<string, string>, HttpMessageHandler, Func<Action<byte[]?>, Action<byte[]?>>, Func<string, string?>, Func<double, bool>>>(typeof(PartnerClient), nameof(PartnerClient.Open))(how, http, rooms, ask);

    /// <summary>The same method in this client's own copy of the program.</summary>
    private T Copy<T>(Type type, string method) where T : Delegate =>
        _own.LoadFromAssemblyName(type.Assembly.GetName()).GetType(type.FullName!)!.GetMethod(method)!.CreateDelegate<T>();

    private sealed class Context : AssemblyLoadContext
    {
        protected override Assembly? Load(AssemblyName name) =>
            name.Name?.StartsWith("Sixfold.", StringComparison.Ordinal) == true
                ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll"))
                : null;
    }
}
