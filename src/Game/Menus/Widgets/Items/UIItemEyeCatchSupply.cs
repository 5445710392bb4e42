namespace Client.Scenes.Menus;

/// <summary>The large view on screens where supplies are chosen: a character of the home screen appears as a living figure.</summary>
public sealed class UIItemEyeCatchSupply : UIItemEyeCatch
{
    /// <summary>Inside the home skin's root, scaled down to the view's size: figures are drawn for the whole screen.</summary>
    [Scene] public Transform? HomeSkinPuppet2dRoot;

    protected override void SetupHomeSkin_(StateStack s)
    {
        if (GameData.HomeSkinTable?[ObjectId] is { } home && GameData.CharacterSkinTable?[home.CharacterSkinId] is { } skin)
            ShowTemplate(HomeSkinPuppet2dRoot, $"z2e{ObjectId:D9}", skin.P2DAssetBundleName, "z2e", figure =>
            {
                HomeSkinUI = figure;
                figure.Transform.LocalPosition = new(home.PositionX, home.PositionY, 0);
                GameHelper.SetActive(HomeSkinRoot, true);
            });
        else base.SetupHomeSkin_(s);
    }
}
