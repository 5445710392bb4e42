namespace Plinth.Devices;

/// <summary>One touch as the dispatcher sees it. Pixels of the screen, z 0.</summary>
public struct Pointer
{
    public int Id;
    public TouchPhase Phase;
    public Vector3 Position;

    public void Init(int id, TouchPhase phase, Vector3 position) => (Id, Phase, Position) = (id, phase, position);
    public void InitWithTouch(Touch touch) => Init(touch.Id, touch.Phase, new(touch.Position, 0));
}
