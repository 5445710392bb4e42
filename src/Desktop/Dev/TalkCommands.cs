using System.Globalization;
using Nexa;
using Server.Common;
using Server.Request;
using Sixfold.Engine;
using Sixfold.Game.Debug;
using Sixfold.Shared;

namespace Sixfold.Desktop;

[Command("talk start", "[--data DIR] [--account NAME] [--server URL]: logs in and goes home without a screen; prints each call and who plays")]
public static class TalkStart
{
    public static int Run(Options o)
    {
        if (Talk.Open(o) is not { } client || !Talk.Tell(o, client.Start())) return 1;
        o.Out.WriteLine(TalkClient.Describe());
        return 0;
    }
}

[Command("talk play", "[--seed N] [--count N] [--debug]: makes random calls, and checks that client and server still agree about the player")]
public static class TalkPlays
{
    public static int Run(Options o)
    {
        if (Talk.Open(o, quiet: !o.Has("debug")) is not { } client || !Talk.Tell(o, client.Start())) return 1;
        var (play, count) = (new TalkPlay(client, o.Out), o.Int("count", 200));
        play.Run(count);
        o.Out.WriteLine($"{count} calls, {play.Refused} refused, {play.Endless} endless, {play.Drift} drift");
        return play.Endless + play.Drift == 0 ? 0 : 1;
    }
}

[Command("talk call", "NAME [ARGUMENTS] [--data DIR] [--server URL]: makes one call and prints the answer and what it changes for the player")]
public static class TalkCall
{
    public static int Run(Options o)
    {
        var name = o.Word(0);
        var methods = typeof(WebAPI).GetMethods().Where(m => m.ReturnType.IsGenericType).ToArray();
        var method = Array.Find(methods, m => m.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (method == null || method.GetParameters().Length != o.Words.Count - 1)
        {
            o.Out.WriteLine(method == null
                ? $"There is no call '{name}'{Problem.Near(name, methods.Select(m => m.Name))}; src/Shared/Messages has them all"
                : $"./dev talk call {method.Name} {string.Join(' ', method.GetParameters().Select(p => p.Name!.ToUpperInvariant()))}");
            return 2;
        }

        if (Talk.Open(o) is not { } client || !Talk.Tell(o, client.Ask(Plinth.Process.SharedStateDelegates.PushStateLoginSequence))) return 1;
        var before = PlayerText.Lines(gv.Instance!);
        object? outcome = null;
        dynamic call = method.Invoke(null, [.. method.GetParameters().Select((p, i) => Read(o.Word(i + 1), p.ParameterType))])!;
        Subscribe(call, (Action<object>)(value => outcome = value));
        while (outcome == null) Loop.Frame();
        if (outcome is HttpResponse { Result: { } answer }) foreach (var (key, value) in answer) o.Out.WriteLine($"{key} {Json.Write(value)}");
        foreach (var line in PlayerText.Changes(before, PlayerText.Lines(gv.Instance!))) o.Out.WriteLine(line);
        if (outcome is HttpResponse { ResultCode: ErrorCode.None }) return 0;
        o.Out.WriteLine($"refused: {(outcome as HttpResponse)?.ResultCode ?? outcome}");
        return 1;
    }

    private static void Subscribe<T>(ApiCall<T> call, Action<object> done) => call.Subscribe(value => done(value!), done);

    private static object Read(string word, Type type)
    {
        if (!type.IsArray) return Convert.ChangeType(word, type, CultureInfo.InvariantCulture);
        var items = word.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var array = Array.CreateInstance(type.GetElementType()!, items.Length);
        for (var i = 0; i < items.Length; i++) array.SetValue(Read(items[i], type.GetElementType()!), i);
        return array;
    }
}
