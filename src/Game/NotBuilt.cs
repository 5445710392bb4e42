using System.Runtime.CompilerServices;

namespace Sixfold.Game;

/// <summary>The only mark of what isn't built yet. Each place logs its name once; <c>./dev names</c> counts the calls in the sources.</summary>
public static class NotBuilt
{
    private static readonly HashSet<string> Told = [];

    // First choice: else a text to answer would pass for a member's name.
    [OverloadResolutionPriority(1)]
    public static T Answer<T>(T? value = default, [CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        Tell(member, file);
        return value!;
    }

    public static void Answer([CallerMemberName] string member = "", [CallerFilePath] string file = "") => Tell(member, file);

    /// <summary>A state that isn't built pulls itself: who pushed it goes on.</summary>
    [OverloadResolutionPriority(2)]
    public static StateStackResult Answer(StateStack s, [CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        Tell(member, file);
        s.Pull();
        return StateStackResult.Yield;
    }

    private static void Tell(string member, string file)
    {
        var name = Path.GetFileNameWithoutExtension(file) + "." + member;
        if (Told.Add(name)) Log.Info("Not built yet: " + name);
    }
}
