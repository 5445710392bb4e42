namespace Client.Scenes.Menus;

/// <summary>Stands in for a thing whose file is damaged or missing: card and string, as large as its cells.</summary>
internal static class RoomParcel
{
    private static readonly Color Card = new(0.78f, 0.56f, 0.34f), String = new(0.93f, 0.36f, 0.28f);

    public static SceneObject Make(FieldObjectData data)
    {
        var size = (Vector3)data.Size * PlacementInfo.SizeParBlock * 0.82f;
        if (data.Type == FieldObjectType.OnWall) size.Z = 0.2f;
        if (data.Type == FieldObjectType.Rug) size.Y = 0.02f;
        var parcel = new SceneObject("parcel");
        var root = new SceneObject("model3droot", parcel.Transform);
        new SceneObject("Card", root.Transform).Add<Solid>().Faces = Box(size, Card);
        new SceneObject("String", root.Transform).Add<Solid>().Faces = Box(size * new Vector3(0.12f, 1.02f, 1.02f), String);
        var shape = parcel.Add<Shape>();
        (shape.Middle, shape.Size) = (new(0, size.Y / 2, 0), size);
        return parcel;
    }

    private static Faces Box(Vector3 size, Color color)
    {
        var (corners, sides, h) = (new List<Vertex>(), new List<FaceSide>(), size / 2);
        void Side(Vector3 normal, Vector3 up)
        {
            var across = Vector3.Cross(normal, up);
            Vector3 At(float x, float y) => (normal + across * x + up * y) * h + new Vector3(0, h.Y, 0);
            corners.AddRange(
            [
                new(At(-1, 1), new(0, 0), color.Packed),
                new(At(1, 1), new(1, 0), color.Packed),
                new(At(1, -1), new(1, 1), color.Packed),
                new(At(-1, -1), new(0, 1), color.Packed),
            ]);
            sides.Add(new(normal, Sheen.Front));
        }

        Side(Vector3.UnitY, Vector3.UnitZ);
        foreach (var normal in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ]) Side(normal, Vector3.UnitY);
        return new([.. corners], [.. sides]);
    }
}
