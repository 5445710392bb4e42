using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The deck fills by itself, out of what the player owns.</summary>
public sealed partial class LayerMenuDeckOrganize
{
    /// <summary>So long a step is seen before the next one.</summary>
    private const float OrganizeStepSeconds = 0.15f;

    private StateStackResult StateAutoOrganize_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            SoundManager.PlayCommon("decide_small");
            MenuStateDelegates.PushStateShowDialog(s, this, Model!, "CARDMENU_AUTO_ORGANIZE_CONFIRM", isBlack: true);
        }
        else if (Model!.ResultDialogButtonId == DialogButtonId.Button2)
        {
            s.Swap(StateAutoOrganizeExists_);
        }
        else
        {
            s.Pull();
        }

        return StateStackResult.Yield;
    }

    /// <summary>One sees what each step does.</summary>
    private StateStackResult StateAutoOrganizeExists_(StateStack s)
    {
        s.Timer -= Director.DeltaTime;
        if (s.Timer > 0) return StateStackResult.Yield;
        if (s.Phase == DeckFiller.Steps.Length)
        {
            s.Pull();
            return StateStackResult.Yield;
        }

        var before = _draft.DeckCardCount;
        DeckFiller.Steps[s.Phase++](_draft);
        ShowMove();
        if (_draft.DeckCardCount == before) return StateStackResult.Yield;
        DeckSounds.In(s.Phase);
        s.Timer = OrganizeStepSeconds;
        return StateStackResult.Yield;
    }
}
