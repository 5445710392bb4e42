namespace Client.Scenes.Fight;

/// <summary>The page that looks at the board from one of the camera's places.</summary>
public sealed partial class LayerDebug
{
    private const string CameraButton = "Camera.";

    private StateStackResult SqStateIdle_Camera(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            ShowPage(CameraCanvas);
            if (AngleDropDown != null) AngleDropDown.Value = (int)Model!.CameraAngle;
            return StateStackResult.Yield;
        }

        var chosen = ButtonName.StartsWith(CameraButton, StringComparison.Ordinal);
        if (chosen && Enum.TryParse(ButtonName[CameraButton.Length..], out CameraAngleType angle))
        {
            // The player's own view from above would keep the camera there.
            if (Model!.CameraControl?.IsMustOrtho == true) Model.ToggleCameraAngle();
            Model.SetCameraAngle(angle, 0);
        }

        if (chosen || IsLeaving) s.Swap(SqStateIdle_Menu);
        return StateStackResult.Yield;
    }
}
