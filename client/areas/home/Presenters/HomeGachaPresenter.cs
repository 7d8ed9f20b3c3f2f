using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Features.Home;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>The way to the summoning. A festival has a picture of its own there.</summary>
public sealed class HomeGachaPresenter : SolvanePresenterBase<HomeGacha>
{
    private readonly CompositeDisposable loads = [];

    [Stored]
    public UIElement OriginalPanel { get; set; } = null!;

    [Stored]
    public HomeQuestSideButton HomeQuestSideButton { get; set; } = null!;

    [Stored]
    public Button GachaButton { get; set; } = null!;

    [Stored]
    public UIElement GachaFestivalButtonPanel { get; set; } = null!;

    [Stored]
    public Button GachaFestivalButton { get; set; } = null!;

    [Stored]
    public ImageElement GachaFestivalImage { get; set; } = null!;

    [Stored]
    public TextElement GachaFestivalTimeLimitText { get; set; } = null!;

    [Stored]
    public UIElement GachaBalloonPanel { get; set; } = null!;

    [Stored]
    public ImageElement GachaBalloonImage { get; set; } = null!;

    public override void Initialize(HomeGacha gacha, SceneSharedParameters sceneShared)
    {
        loads.AddTo(LifetimeDisposables);
        gacha.GachaFestival.Subscribe(Show).AddTo(LifetimeDisposables);
        GachaButton.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            HomeQuestSideButton.Twinkle();
            return gacha.NavigateAsync();
        }).AddTo(LifetimeDisposables);
        GachaFestivalButton.SubscribeClick(sceneShared.CanUserInput, gacha.NavigateAsync).AddTo(LifetimeDisposables);
    }

    private void Show(GachaFestivalResponse? festival)
    {
        loads.Clear();
        OriginalPanel.ShowInPlace(true);
        GachaFestivalButtonPanel.ShowInPlace(false);
        GachaBalloonPanel.ShowInPlace(false);
        if (festival is null)
        {
            return;
        }

        if (festival.ViewType != HomeGachaViewType.Normal)
        {
            Load(festival.ViewImage, GachaFestivalImage, () =>
            {
                OriginalPanel.ShowInPlace(false);
                GachaFestivalButtonPanel.ShowInPlace(true);
                GachaFestivalTimeLimitText.Text = $"{festival.TimeLimit.To月日(withWeekday: true)}為止";
            });
        }

        if (festival.BalloonType != HomeGachaBalloonType.Normal)
        {
            Load(festival.BalloonImage, GachaBalloonImage, () => GachaBalloonPanel.ShowInPlace(true));
        }
    }

    /// <summary>Without the picture everything stays as it is.</summary>
    private void Load(QuorinAssetSourceResponse source, ImageElement image, Action loaded) => HomeParts.LoadPicture(source).OfType<Sprite>().Subscribe(sprite =>
    {
        image.Sprite = sprite;
        loaded();
    }).AddTo(loads);
}
