using Solvane.Quorin.Areas.Shared.Presenters;
using static Solvane.Quorin.Features.UI.SolvaneColor;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckResistDescriptionPopupSceneArgs() : PopupSceneArgsBase(SceneNames.DeckResistDescriptionPopup);

/// <summary>Names the elements and ailments that a deck can resist.</summary>
public sealed class DeckResistDescriptionPopupScene : SolvanePopupSceneBase
{
    private const int ElementArticleId = 400135;
    private const int AilmentArticleId = 400140;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenterAttribute = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenterStatus = null!;

    /// <summary>Fire, thunder, water, light and dark.</summary>
    [Stored]
    private TextElement[] elementTexts = [];

    /// <summary>Poison, confusion, paralysis, darkness, curse, sleep and dance.</summary>
    [Stored]
    private TextElement[] statusTexts = [];

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(OkButton);
        Paint(elementTexts, [ElementColor.Fire, ElementColor.Thunder, ElementColor.Water, ElementColor.Light, ElementColor.Dark]);
        Paint(
            statusTexts,
            [EffectColor.Poison, EffectColor.Confusion, EffectColor.Paralysis, EffectColor.Darkness, EffectColor.Curse, EffectColor.Sleep, EffectColor.Dance]);
        helpPromptButtonPresenterAttribute.Initialize(ElementArticleId, SceneShared);
        helpPromptButtonPresenterStatus.Initialize(AilmentArticleId, SceneShared);
    }

    private static void Paint(TextElement[] names, Color[] colors)
    {
        foreach (var (name, color) in names.Zip(colors))
        {
            name.Source!.Color = color;
        }
    }
}
