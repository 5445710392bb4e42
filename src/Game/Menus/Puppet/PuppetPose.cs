namespace Client.Scripts;

/// <summary>
/// Everything that makes up a figure's pose. Turn, tilt, lean and gaze range from -1 to 1, towards the right of the picture or down; lids from 0 to 1.
/// Brows: lifted. Frown: above 0 cross, below 0 worried. Arm: 1 is raised, and moving it around 1 waves. Hand: see <see cref="PuppetModel.Hand"/>.
/// </summary>
public struct PuppetPose
{
    public float Turn, Nod, Tilt, Lean, Breath, GazeX, GazeY, Lids, Brows, Frown, Smile, Mouth, Pupil, Blush, Sweat, Arm, Shrug;
    public int Hand;
}
