namespace Client.Scenes.Menus;

/// <summary>The large view of screens where one chooses such things: who lives at home stands there as a living figure.</summary>
public sealed class UIItemEyeCatchSupply : UIItemEyeCatch
{
    /// <summary>Inside the home skin's root, as small as the view needs it: figures are drawn for the whole screen.</summary>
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
