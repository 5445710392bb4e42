namespace Common;

/// <summary>Faces on a sheet of pictures: a clip moves markers freely, and each picture jumps to the cell nearest to its marker.</summary>
public sealed class AnimationUV : Component
{
    [Scene] private RawImage[] mTargetRenderer = [];
    [Scene] private Transform[] mTargetTrns = [];
    /// <summary>Which picture follows which marker.</summary>
    [Scene] private int[] mMatNumber = [];
    [Scene] private float mXNum = 4;
    [Scene] private float mYNum = 2;

    protected override void OnLate()
    {
        for (var i = 0; i < mMatNumber.Length; i++)
        {
            var place = mTargetTrns[i].LocalPosition;
            var (u, v) = (Nearest(place.X, mXNum), Nearest(place.Y, mYNum));
            // Markers count rows from the bottom, textures from the top.
            mTargetRenderer[mMatNumber[i]].Uv = new(u, 1 - v - 1 / mYNum, 1 / mXNum, 1 / mYNum);
        }
    }

    private static float Nearest(float place, float cells) =>
        Enumerable.Range(0, (int)MathF.Ceiling(cells)).Select(k => k / cells).MinBy(cell => MathF.Abs(cell - MathF.Abs(place)));
}
