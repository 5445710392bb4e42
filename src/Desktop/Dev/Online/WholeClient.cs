using System.Reflection;
using System.Runtime.Loader;
using Sixfold.Game.FightLab;

namespace Sixfold.Desktop;

/// <summary>
/// A further copy of the game, with statics of its own. Two of them play on one thread as they would in two programs. Only .NET's own types pass in and out.
/// </summary>
internal sealed class WholeClient
{
    public delegate Func<string?, string?> OpenScript(
        Dictionary<string, string> how, HttpMessageHandler http, Func<Action<byte[]?>, Action<byte[]?>> rooms, Action<string> print);

    public delegate Func<double, bool> OpenSparring(
        Dictionary<string, string> how, HttpMessageHandler http, Func<Action<byte[]?>, Action<byte[]?>> rooms, Func<string, string?> ask);

    private readonly Context _own = new();

    /// <summary>See <see cref="OnlineSide.Begin"/>. What ran before is lost, as after a kill.</summary>
    public Func<string?> Begin(Dictionary<string, string> how, Func<Action<byte[]?>, Action<byte[]?>> rooms) =>
        Copy<Func<Dictionary<string, string>, Func<Action<byte[]?>, Action<byte[]?>>, Func<string?>>>(typeof(OnlineSide), nameof(OnlineSide.Begin))(how, rooms);

    /// <summary>See <see cref="ScriptSide.Open"/>.</summary>
    public OpenScript Open => Copy<OpenScript>(typeof(ScriptSide), nameof(ScriptSide.Open));

    /// <summary>See <see cref="PartnerClient.Open"/>.</summary>
    public OpenSparring OpenPartner => Copy<OpenSparring>(typeof(PartnerClient), nameof(PartnerClient.Open));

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
