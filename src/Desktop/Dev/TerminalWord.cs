using System.Collections;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>The game by hand without a window: type, look at the picture, type on. In between, its time stands still.</summary>
public static class TerminalWord
{
    [ScriptWord("terminal", ": from now on does what is typed, line by line, until an empty one; mistakes are reported and change nothing")]
    private static IEnumerator Terminal(ScriptPlayer p, ScriptLine line)
    {
        while (Console.ReadLine() is { Length: > 0 } text)
        {
            var legs = new Stack<IEnumerator>();
            if (ScriptWords.All.Any(word => word.Split(' ', ':')[0] == text.Split(' ')[0])) legs.Push(Begin(p, text));
            else p.Print("There is no such word");
            while (legs.Count > 0)
            {
                if (!Step(legs, p)) legs.Clear();
                else if (legs.Count > 0 && legs.Peek().Current is IEnumerator inner) legs.Push(inner);
                else if (legs.Count > 0) yield return null;
            }

            p.Print("done");
        }
    }

    /// <summary>Some words fail before their first step.</summary>
    private static IEnumerator Begin(ScriptPlayer p, string text)
    {
        yield return p.Do(text);
    }

    /// <summary>False: it couldn't be done.</summary>
    private static bool Step(Stack<IEnumerator> legs, ScriptPlayer p)
    {
        try
        {
            while (legs.Count > 0 && !legs.Peek().MoveNext()) legs.Pop();
            return true;
        }
        catch (ScriptFailure e)
        {
            p.Print(e.Message);
            return false;
        }
    }
}
