using Plinth.Devices;

namespace Client.Scenes.DebugMenu.Examples;

/// <summary>
/// Describes every finger on the screen; a released one keeps its last line. Below them are the open screens, and what lies under the first finger.
/// </summary>
public sealed class LayerDebugMenuExample02 : LayerExample
{
    [Scene] private Label? _labelTouches, _labelBelow;

    public Gesture?[] Gestures { get; } = new Gesture?[TouchDispatcher.PointerMax];
    public string[] Lines { get; } = [.. Enumerable.Repeat("", TouchDispatcher.PointerMax)];

    protected override StateStackResult SqStateIdle(StateStack s)
    {
        while (TouchDispatcher.CaptureGesture() is { } gesture) Gestures[gesture.Id] = gesture;
        var text = "";
        for (var i = 0; i < Gestures.Length; i++)
        {
            var gesture = Gestures[i];
            if (gesture != null) Lines[i] = $"{gesture.Id} {gesture.Mode} {gesture.P0:0} to {gesture.P1:0}{(gesture.Tapped ? $" ({gesture.TapCount})" : "")}";
            text += $"{(gesture != null ? "o" : "-")} {Lines[i]}\n";
            if (gesture is not { Enabled: false }) continue;
            TouchDispatcher.ReleaseGesture(gesture);
            Gestures[i] = null;
        }

        if (_labelTouches != null) _labelTouches.Text = text;
        if (_labelBelow != null && Input.Touches is [var finger, ..])
        {
            RaycastAll(finger.Position);
            _labelBelow.Text = DumpLayerString() + DumpRaycastList();
        }

        return StateStackResult.Yield;
    }
}
