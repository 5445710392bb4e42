namespace Client.Scenes.Menus;

/// <summary>The first days of somebody new.</summary>
public sealed class LayerLoginBonusBeginner : LayerLoginBonusShowBase
{
    protected override IEnumerator CoShow()
    {
        Talk(0);
        yield return CoWaitForNext();
        yield return CoReceive();
        yield return CoEnd();
    }
}
