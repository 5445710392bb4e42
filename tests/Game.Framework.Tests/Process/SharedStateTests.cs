/*
 * Checks how many ticks the shared waiting procedures and routines take at different clock scales,
 * and when a change of scene is sent through the boot scene first. Each test ticks its own stack
 * by hand after each frame.
 */
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class SharedStateTests
{
    private readonly Stage _stage = new();
    private readonly StateStack _stack = new();

    public SharedStateTests() => Managers.Stand();

    /// <summary>
    /// Attribute arguments must be constants, so the theory passes a key and looks the delegate up
    /// here.
    /// </summary>
    private static readonly Dictionary<string, Action<StateStack>> Waits = new()
    {
        ["frames 3"] = s => SharedStateDelegates.PushStateWaitForFrames(s, 3),
        ["frames 0"] = s => SharedStateDelegates.PushStateWaitForFrames(s, 0),
        ["seconds"] = s => SharedStateDelegates.PushStateWaitForSeconds(s, 0.25f),
        ["scaled"] = s => SharedStateDelegates.PushStateWaitForDeltaSeconds(s, 0.25f),
        ["routine"] = s => s.Push(SharedCoroutines.WaitForSeconds(0.25f)),
        ["real routine"] = s => s.Push(SharedCoroutines.WaitForRealSeconds(0.25f)),
    };

    /// <summary>
    /// At 30 frames a second 0.25 seconds are 7.5 frames, hence 8 ticks. At double scale a frame
    /// counts 1/15 second, 3.75 frames, hence 4. The 99 is the loop's limit: at scale 0 that
    /// routine doesn't end.
    /// </summary>
    [Theory]
    [InlineData("frames 3", 1, 3)]
    [InlineData("frames 0", 1, 1)]
    [InlineData("seconds", 1, 8)]
    [InlineData("seconds", 0, 8)]
    [InlineData("scaled", 2, 4)]
    [InlineData("scaled", 0, 1)]
    [InlineData("routine", 1, 10)] // its end costs one more tick
    [InlineData("routine", 0, 99)]
    [InlineData("real routine", 0, 10)]
    public void Waits_end_on_time(string wait, float scale, int ticks)
    {
        Clock.Scale = scale;
        Waits[wait](_stack);
        var count = 0;
        for (; !_stack.IsEmpty && count < 99; count++)
        {
            _stage.Frames();
            _stack.Tick();
        }

        Assert.Equal(ticks, count);
    }

    [Fact]
    public void An_unbooted_game_boots_first()
    {
        Assert.True(SharedStateDelegates.PushStateTransitionToBootUp(_stack, "Home"));
        // An empty stack has Sp 1, so 2 means one procedure was pushed. Once booted, the call
        // returns false and leaves NextScene alone.
        Assert.Equal(("Home", 2), (Client.Scenes.BootUp.SceneBootUp.NextScene, _stack.Sp));
        Director.BootUpFinished = true;
        Assert.False(SharedStateDelegates.PushStateTransitionToBootUp(_stack, "Other"));
        Assert.Equal("Home", Client.Scenes.BootUp.SceneBootUp.NextScene);
    }
}
