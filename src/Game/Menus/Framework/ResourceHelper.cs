namespace Client.Scenes.Menus;

/// <summary>Releases widgets' pictures before the widgets are destroyed. All of these accept null.</summary>
public static class ResourceHelper
{
    private const string MainTexture = "_MainTex";

    public static void ReleaseUGuiImage(Image? image)
    {
        if (image != null) (image.Sprite, image.OverrideSprite, image.Material) = (null, null, null);
    }

    public static void ReleaseUGuiRawImage(RawImage? image)
    {
        if (image != null) (image.Texture, image.Material) = (null, null);
    }

    public static void ReleaseUGuiButton(Button? button)
    {
        if (button == null) return;
        button.States = [];
        ReleaseUGuiImage(button.Face as Image);
    }

    public static void ReleaseUGuiText(Label? label) => ReleaseMaterialInMainTexture(label?.Material);

    public static void ReleaseMaterialInMainTexture(Material? material)
    {
        if (material != null) material[MainTexture] = null;
    }

    public static void ReleaseUGuiImages(IEnumerable<Image?>? images) => Each(images, ReleaseUGuiImage);
    public static void ReleaseUGuiRawImages(IEnumerable<RawImage?>? images) => Each(images, ReleaseUGuiRawImage);
    public static void ReleaseUGuiTexts(IEnumerable<Label?>? labels) => Each(labels, ReleaseUGuiText);
    public static void ReleaseMaterialsInMainTexture(IEnumerable<Material?>? materials) => Each(materials, ReleaseMaterialInMainTexture);

    private static void Each<T>(IEnumerable<T>? all, Action<T> release)
    {
        foreach (var one in all ?? []) release(one);
    }
}
