/*
 * Checks how one finger's path is sorted into gesture modes, and the rules for capturing a gesture
 * and for the back key. Play turns a script into touches fed to Input, advances the stage and
 * notes the mode of the newest gesture after each frame; the theory compares that record with a
 * string. Input and TouchDispatcher are reached statically, so an event has to be fed before the
 * frame that is to see it.
 */
using Plinth.Devices;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

public class GestureTests
{
    private readonly Stage _stage = new();

    public GestureTests() => Managers.Stand();

    /// <summary>Plays a finger, one word per frame: "100,300" puts it there, "_17" holds it 17 frames, "^" lifts it. Returns each mode's frames.</summary>
    private string Play(string path)
    {
        var modes = new List<GestureMode>();
        var place = Vector2.Zero;
        var down = false;
        foreach (var word in path.Split(' '))
        {
            var frames = 1;
            if (word[0] == '_')
            {
                // A bare "_" means one frame and is tested first, because int.Parse would throw on
                // the empty rest.
                frames = word == "_" ? 1 : int.Parse(word[1..]);
            }
            else if (word == "^")
            {
                Input.Feed(new(0, TouchPhase.Ended, place));
                down = false;
            }
            else
            {
                var xy = word.Split(',');
                place = new(int.Parse(xy[0]), int.Parse(xy[1]));
                // A position after a lift begins a new touch, otherwise it moves the one that is
                // down. The lift reuses the last position.
                Input.Feed(new(0, down ? TouchPhase.Moved : TouchPhase.Began, place));
                down = true;
            }

            for (var i = 0; i < frames; i++)
            {
                _stage.Frames();
                // Frames without a gesture leave no entry, so the idle frames of "_3" between two
                // taps don't show in the result.
                if (TouchDispatcher.GestureList.Count > 0) modes.Add(TouchDispatcher.GestureList[^1].Mode);
            }
        }

        var taps = TouchDispatcher.GestureList.LastOrDefault()?.TapCount ?? 0;
        // Finds the index where each run of equal modes starts, then counts the run: Began, Press,
        // Press becomes "Began 1, Press 2".
        var lasted = modes.Select((m, i) => (m, i)).Where(x => x.i == 0 || modes[x.i - 1] != x.m).Select(x => $"{x.m} {modes.Skip(x.i).TakeWhile(m => m == x.m).Count()}");
        return string.Join(", ", lasted) + (taps > 0 ? $", taps {taps}" : "");
    }

    /// <summary>
    /// The first position takes a frame of its own, so "_17" gives Began 1 and then 17 held frames,
    /// Press 16 and LongTap 1. A lift after 12 held frames is still a tap, after 15 just a release.
    /// </summary>
    [Theory]
    [InlineData("100,100 ^", "Began 1, Tap 1, taps 1")]
    [InlineData("100,100 _17 ^", "Began 1, Press 16, LongTap 1, Release 1")]
    [InlineData("100,100 _12 ^", "Began 1, Press 12, Tap 1, taps 1")]                       // a calm click
    [InlineData("100,100 _15 ^", "Began 1, Press 15, Release 1")]
    [InlineData("100,100 115,100 ^", "Began 2, Tap 1, taps 1")]                             // less than a drag
    [InlineData("100,100 150,100 200,100 ^", "Began 1, Drag 2, Flick 1")]
    [InlineData("100,100 150,100 200,100 _9 ^", "Began 1, Drag 11, Swipe 1")]
    [InlineData("100,100 150,100 150,200 ^", "Began 1, Drag 2, Release 1")]                 // around a corner
    [InlineData("100,100 _17 125,100 ^", "Began 1, Press 16, LongTap 1, Drag 1, Release 1")]
    [InlineData("100,100 ^ _3 104,103 ^", "Began 1, Tap 1, Began 1, Tap 1, taps 2")]
    [InlineData("100,100 ^ _9 104,103 ^", "Began 1, Tap 1, Began 1, Tap 1, taps 1")]        // too late for a double tap
    [InlineData("100,100 ^ _3 150,100 ^", "Began 1, Tap 1, Began 1, Tap 1, taps 1")]        // too far
    public void Fingers(string path, string expected) => Assert.Equal(expected, Play(path));

    [Fact]
    public void A_screen_keeps_the_finger_it_took()
    {
        Input.Feed(new(0, TouchPhase.Began, new(100, 100)));
        _stage.Frames();
        var gesture = TouchDispatcher.CaptureGesture()!;
        Assert.Null(TouchDispatcher.CaptureGesture());
        Input.Feed(new(0, TouchPhase.Moved, new(200, 100)));
        _stage.Frames(2);
        // The finger has gone 100 to the right, which passes a limit of 30 and gives 1, but falls
        // short of 300 and gives 0.
        Assert.Equal((true, 1f, 0f), (gesture.IsDragging, gesture.Dot(Vector3.UnitX, 30), gesture.Dot(Vector3.UnitX, 300)));
        Input.Feed(new(0, TouchPhase.Ended, new(200, 100)));
        _stage.Frames(2);
        Assert.Equal((false, GestureMode.Flick, new Vector3(200, 100, 0)), (gesture.Enabled, gesture.Mode, gesture.P1)); // for code that reads it late
        Input.Feed(new(0, TouchPhase.Began, new(300, 300)));
        _stage.Frames();
        Assert.NotSame(gesture, TouchDispatcher.CaptureGesture());
    }

    [Fact]
    public void The_back_key_acts_once_on_release()
    {
        Input.FeedKey("escape", true);
        _stage.Frames(2);
        Assert.False(TouchDispatcher.BackButtonTouched);
        Input.FeedKey("escape", false);
        _stage.Frames();
        Assert.True(TouchDispatcher.BackButtonTouched);
        // The release stays readable until it is accepted, so a later reader in the same frame
        // doesn't act on it again.
        TouchDispatcher.AcceptBackButton();
        Assert.False(TouchDispatcher.BackButtonTouched);
    }
}
