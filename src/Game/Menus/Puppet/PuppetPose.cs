namespace Client.Scripts;

/// <summary>
/// All that a figure does with itself. Turn, tilt, lean and gaze go from -1 to 1, to the right of the picture or down; lids from 0 to 1.
/// Brows are lifted, a frown above 0 is cross and below worried. Arm: 1 is raised, and what it does around 1 waves. Hand: see <see cref="PuppetModel.Hand"/>.
/// </summary>
public struct PuppetPose
{
    public float Turn, Nod, Tilt, Lean, Breath, GazeX, GazeY, Lids, Brows, Frown, Smile, Mouth, Pupil, Blush, Sweat, Arm, Shrug;
    public int Hand;
}
