using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The guide leads to the first deck, and ends here when that has been changed.</summary>
public sealed partial class LayerMenuDeckList
{
    private static TutorialManager Guide => TutorialManager.Instance;

    private StateStackResult StateTutorial_(StateStack s)
    {
        switch (s.Phase)
        {
            case 0 or 1 or 4:
                s.Phase++;
                Guide.RunNextSubStep(s, this, Model!.LoadedLayerMap, Model.UICamera);
                break;
            case 2:
                s.Phase++;
                Guide.RunNextSubStepOnSelfLayer(s, this);
                break;
            case 3 when _viewer!.SelectedIndex == 0:
                s.Phase++;
                SoundManager.PlayCommon("decide_small");
                Guide.HideSubStepInstruction();
                PushStateSelectDeck(s, DeckList.First());
                break;
            case 5:
                s.Pull();
                Guide.FinishRunningStep(s, shouldPlayPrevMusic: false);
                break;
        }

        return StateStackResult.Yield;
    }
}
