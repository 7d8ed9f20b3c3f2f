using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

/// <summary>The buttons of a selection: the small ones side by side, the large ones below.</summary>
public sealed class GachaButtonsPresenter : SolvanePresenterBase<GachaButtons>
{
    [Stored]
    public PanelBase SmallButtons { get; set; } = null!;

    [Stored]
    public PanelBase LargeButtons { get; set; } = null!;

    [Stored]
    public GachaButtonPresenter ButtonPrefab { get; set; } = null!;

    /// <summary>The first small button.</summary>
    public GachaButtonPresenter? TutorialGachaButtonPresenter => SmallButtons.GetComponentInChildren<GachaButtonPresenter>(true);

    public override void Initialize(GachaButtons buttons, SceneSharedParameters sceneShared)
    {
        Fill(SmallButtons, buttons.SmallButtons);
        Fill(LargeButtons, buttons.LargeButtons);

        void Fill(PanelBase panel, GachaButtonBase[] models)
        {
            panel.Refill(ButtonPrefab, models, (view, model) => view.Initialize(model, sceneShared));
            panel.Show(models.Length > 0);
        }
    }
}

/// <summary>Names a gacha and its price, and starts the draw.</summary>
public sealed class GachaButtonPresenter : SolvanePresenterBase<GachaButtonBase>
{
    private const double PauseSeconds = 1;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public ImageElement GachaButtonImage { get; set; } = null!;

    /// <summary>In place of the picture with the currency, once nothing more can be drawn.</summary>
    [Stored]
    public Sprite DrawnSprite { get; set; } = null!;

    [Stored]
    public TextElement Caption { get; set; } = null!;

    [Stored]
    public TextElement Price { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    /// <summary>Tells of a special price, a limit or a promise.</summary>
    [Stored]
    public TextElement Note { get; set; } = null!;

    [Stored]
    public UIElement NotePanel { get; set; } = null!;

    public GachaButtonBase Model { get; private set; } = null!;

    public override void Initialize(GachaButtonBase button, SceneSharedParameters sceneShared)
    {
        Model = button;
        button.CurrentButtonMaster.Do(Show)
            .Select(look => button.DrawGachaOfPaymentType.IsDrawn ? Observable.Return<Sprite?>(DrawnSprite) : look.ButtunAsset.LoadSpriteAsync())
            .Switch()
            .SubscribeToImage(GachaButtonImage).AddTo(LifetimeDisposables);
        Button.OnClickAsObservable().ThrottleFirst(PauseSeconds).SubscribeWithCondition(sceneShared.CanUserInput, _ => button.DrawGacha()).AddTo(LifetimeDisposables);
    }

    private void Show(GachaButtonMasterResonse look)
    {
        var gacha = Model.DrawGachaOfPaymentType;
        Caption.Text = gacha.GachaName;
        Price.Text = gacha.PriceText;
        NumText.ShowInPlace(look.ShowItemCount != ShowItemCount.None);
        NumText.Text = Model.GetNumText(look);
        Note.Text = gacha.CurrentSpecialPrice is not null ? "首次特價" : gacha.LimitedRemainCount is { } rest ? $"剩{rest}次" : gacha.GachaDesc;
        NotePanel.Show(Note.Text.Length > 0);
    }
}
