/*
 * Checks the order in which StateStack runs procedures and routines, and how levels are set up and
 * released. Procedure builds a delegate from a small script and Steps builds a routine; both write
 * to the trace as they run, and Ticks returns it with a bar between ticks. A procedure that
 * returns Continue lets the stack go on within the tick, while Yield ends the tick. Rebuilding the
 * stack from inside a running procedure is tested in several ways.
 */
namespace Sixfold.Game.Framework.Tests;

public class StateStackTests
{
    private readonly StateStack _stack = new();
    private readonly List<string> _trace = [];

    private string Ticks(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // An idle tick shows as two bars in a row. The trace isn't cleared, so a second call
            // would return the earlier entries too.
            if (i > 0) _trace.Add("|");
            _stack.Tick();
        }

        return string.Join(' ', _trace);
    }

    /// <summary>
    /// Reads procedures such as "A=>B,;. B=^," : what each call does, separated by semicolons; the last one repeats.
    /// >X push, =X swap, &lt;X load below all, ~X start over, ^ pull, ! break; a comma continues in this tick, a full stop waits.
    /// </summary>
    private StateStackDelegate Procedure(string all, char name)
    {
        var calls = all.Split(' ').Single(p => p[0] == name)[2..].Split(';');
        // Belongs to one delegate, so a procedure pushed again starts its script from the first
        // call.
        var call = 0;
        return s =>
        {
            // The name is followed by "+" on the first call of a level and by the level's number,
            // which is 1 for the lowest procedure since Sp is 1 on an empty stack.
            _trace.Add($"{name}{(s.Began ? "+" : "")}{s.Sp - 1}");
            var act = calls[Math.Min(call++, calls.Length - 1)];
            for (var i = 0; i < act.Length; i++)
            {
                switch (act[i])
                {
                    // The extra step of i takes the procedure's name, so that it isn't read as an
                    // act.
                    case '>': s.Push(Procedure(all, act[++i])); break;
                    case '=': s.Swap(Procedure(all, act[++i])); break;
                    case '<': s.Load(Procedure(all, act[++i])); break;
                    case '~': s.Init(Procedure(all, act[++i])); break;
                    case '^': s.Pull(); break;
                    case '!': s.Top.Break = true; break;
                }
            }

            return act[^1] == ',' ? StateStackResult.Continue : StateStackResult.Yield;
        };
    }

    /// <summary>
    /// In the first row A pushes B and continues, B runs on level 2, pulls itself and continues,
    /// and A's second call yields: "A+1 B+2 A1", all in one tick. From then on A repeats its last
    /// call.
    /// </summary>
    [Theory]
    [InlineData("A=>B,;. B=^,", "A+1 B+2 A1 | A1 | A1")]          // a push and Continue: within the tick
    [InlineData("A=>B.;. B=^.", "A+1 | B+2 | A1")]                // with Yield: one step per tick
    [InlineData("A==B. B=.", "A+1 | B+1 | B1")]                   // a swap starts over
    [InlineData("A=^>B, B=.", "A+1 B+1 | B1 | B1")]               // so does a pull and push in one call
    [InlineData("A=>B>C,;. B=^, C=^,", "A+1 C+3 B+2 A1 | A1 | A1")] // pushed in a row: in reverse
    [InlineData("A=<B^, B=.", "A+1 B+1 | B1 | B1")]               // loaded below: runs once the others have finished
    [InlineData("A=>B.;. B=!.", "A+1 | B+2 | A1")]                // break pulls after the call
    [InlineData("A=>B, B=~C, C=.", "A+1 B+2 C+1 | C1 | C1")]      // rebuilt while it runs
    [InlineData("A=^.", "A+1 | |")]
    public void Procedures_run_in_order(string procedures, string expected)
    {
        _stack.Push(Procedure(procedures, 'A'));
        Assert.Equal(expected, Ticks(3));
    }

    [Fact]
    public void Flow_runs_in_the_order_given()
    {
        const string all = "A=^, B=^, C=.";
        _stack.Flow(Procedure(all, 'A'), Procedure(all, 'B'), Procedure(all, 'C'));
        // A is on the highest level, 3, so it runs first and each pull uncovers the next.
        Assert.Equal("A+3 B+2 C+1", Ticks(1));
    }

    private IEnumerator Steps(string name, params object?[] yields)
    {
        foreach (var y in yields)
        {
            _trace.Add(name);
            yield return y;
        }

        _trace.Add(name + ".");
    }

    [Fact]
    public void A_routine_nests_at_once_and_costs_one_more_tick_at_its_end()
    {
        _stack.Push(Procedure("A=.", 'A'));
        // The nested routine starts in the tick that yields it, and r goes on in the tick in which
        // n ends. The yielded 5 waits one tick, as null does. A lies below and has to wait for the
        // extra empty tick.
        _stack.Push(Steps("r", Steps("n", 5), null));
        Assert.Equal("r n | n. r | r. | | A+1", Ticks(5));
    }

    [Fact]
    public void A_routine_may_rebuild_the_stack_it_runs_on()
    {
        IEnumerator Rebuild()
        {
            _trace.Add("rebuild");
            // The brackets matter: a bare null would be taken as the whole params array, and the
            // foreach would throw. Init drops the running routines, so neither "never" nor "r." is
            // traced.
            _stack.Init(Steps("new", [null]));
            yield return null;
            _trace.Add("never");
        }

        _stack.Push(Steps("r", Rebuild()));
        Assert.Equal("r rebuild | new | new. | |", Ticks(5));
        Assert.True(_stack.IsEmpty);
    }

    [Fact]
    public void A_callback_may_rebuild_the_stack()
    {
        _stack.Push(s =>
        {
            _trace.Add("load");
            s.CustomCallback!(null);
            return StateStackResult.Yield;
        });
        // The callback replaces the procedure that is calling it. The old one still returns Yield,
        // and B begins cleanly in the next tick.
        _stack.CustomCallback = _ => _stack.Init(Procedure("B=.", 'B'));
        Assert.Equal("load | B+1", Ticks(2));
    }

    /// <summary>
    /// A named method because its name appears in the expected message.
    /// </summary>
    private static StateStackResult SqStateEndless(StateStack s)
    {
        s.Count++;
        return StateStackResult.Continue;
    }

    [Fact]
    public void A_procedure_that_never_waits_is_stopped()
    {
        _stack.Push(SqStateEndless);
        Assert.Equal("StateStack : Process was interrupted(SqStateEndless).", Assert.Throws<InvalidOperationException>(_stack.Tick).Message);
        // The stack gives up after 256 calls in one tick.
        Assert.Equal(256, _stack.Count);
    }

    private sealed class Disposed : IDisposable
    {
        public int Times;
        public void Dispose() => Times++;
    }

    [Fact]
    public void Levels_start_clean_and_release_what_they_held()
    {
        var subject = new Disposed();
        _stack.Push(SqStateEndless, v => v.Index = 3);
        Assert.Equal(3, _stack.Index);
        (_stack.Label, _stack.Extra, _stack.Subject) = ("x", this, subject);
        _stack.Pull();
        Assert.Equal("StateStack: Stack is empty.", Assert.Throws<InvalidOperationException>(_stack.Pull).Message);
        _stack.Push(SqStateEndless);
        // The new level uses the place of the pulled one, yet shows none of its values; the
        // subject was disposed exactly once.
        Assert.Equal((0, "", null, null, 1), (_stack.Index, _stack.Label, _stack.Extra, _stack.Subject, subject.Times));
        _stack.Term();
        Assert.Equal((1, 1), (_stack.Sp, _stack.Values.Count));
        _stack.Push(SqStateEndless);
        // With Sp 2 the top level has index 1, so index 2 is past the end and gives null instead
        // of throwing.
        Assert.Equal((2, null), (_stack.Sp, _stack[2]));
    }
}
