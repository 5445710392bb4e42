/// <summary>Colours each letter of a label from top to bottom.</summary>
public sealed class GUITextGradation : Component, IMeshModifier
{
    [Scene] public Color ColorTop = Color.White;
    [Scene] public Color ColorBottom = Color.White;

    void IMeshModifier.Modify(List<Vertex> triangles) => Gradation(triangles);

    public void Gradation(List<Vertex> triangles)
    {
        for (var i = 0; i < triangles.Count; i++)
            triangles[i] = new(triangles[i].Place, triangles[i].Uv, (i % 6 is 0 or 1 or 5 ? ColorTop : ColorBottom).Packed);
    }
}
