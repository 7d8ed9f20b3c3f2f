/*
 * Fills three rows, for morning, daytime and night, from the info carried by the scene's
 * arguments. InitializeCore starts loading the pictures, which don't depend on the bonus, and
 * ShowBonus finds the part for each time of day and gives it to that row's list presenter. The
 * picture subscriptions go into LifetimeDisposables and so end with the scene. Sound and close
 * area are handed to the base class through overrides.
 */
using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

/// <summary>
/// Names the scene to open and carries its data; ShowBonus casts RawArg to this type, so the scene
/// can't be filled from other arguments.
/// </summary>
public sealed class LimitedTimeLoginBonusSceneArgs(LimitedTimeLoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.LimitedTimeLoginBonus)
{
    public LimitedTimeLoginBonusInfo Info { get; } = info;
}

/// <summary>The rewards of the morning, the day and the night, each in a row of its own.</summary>
public sealed class LimitedTimeLoginBonusScene : LoginBonusSceneBase
{
    [Stored]
    public LimitedTimeLoginBonusListPresenter MorningListPresenter { get; set; } = null!;

    /// <summary>
    /// The lists and LimitedTimeLoginBonusKind say daytime where the panels and pictures of the
    /// same row say noon.
    /// </summary>
    [Stored]
    public LimitedTimeLoginBonusListPresenter DaytimeListPresenter { get; set; } = null!;

    [Stored]
    public LimitedTimeLoginBonusListPresenter NightListPresenter { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger SkilpOrCloseButton { get; set; } = null!;

    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public ImagePanel MorningBaseImage { get; set; } = null!;

    [Stored]
    public ImagePanel NoonBaseImage { get; set; } = null!;

    [Stored]
    public ImagePanel NightBaseImage { get; set; } = null!;

    [Stored]
    public ImagePanel MorningIconImage { get; set; } = null!;

    [Stored]
    public ImagePanel NoonIconImage { get; set; } = null!;

    [Stored]
    public ImagePanel NightIconImage { get; set; } = null!;

    [Stored]
    public ImagePanel MorningMiniTitleImage { get; set; } = null!;

    [Stored]
    public ImagePanel NoonMiniTitleImage { get; set; } = null!;

    [Stored]
    public ImagePanel NightMiniTitleImage { get; set; } = null!;

    /// <summary>
    /// May hold any number of panels, all of which get the same picture; if it is empty, nothing is
    /// loaded for it.
    /// </summary>
    [Stored]
    public ImagePanel[] DateBaseImages { get; set; } = [];

    protected override string EnterSound => "SE_0403";

    protected override ObservableLongPointerDownTrigger CloseArea => SkilpOrCloseButton;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // Subscribed directly because Show takes only ImagePanel, and the header is an
        // ImageElement.
        LoginBonusAssets.GetLimitedHeaderSpriteAsync().SubscribeToImage(HeaderImage).AddTo(LifetimeDisposables);
        Show(LoginBonusAssets.GetLimitedMorningBaseSpriteAsync(), MorningBaseImage);
        Show(LoginBonusAssets.GetLimitedNoonBaseSpriteAsync(), NoonBaseImage);
        Show(LoginBonusAssets.GetLimitedNightBaseSpriteAsync(), NightBaseImage);
        Show(LoginBonusAssets.GetLimitedMorningIconSpriteAsync(), MorningIconImage);
        Show(LoginBonusAssets.GetLimitedNoonIconSpriteAsync(), NoonIconImage);
        Show(LoginBonusAssets.GetLimitedNightIconSpriteAsync(), NightIconImage);
        Show(LoginBonusAssets.GetLimitedTitleBaseSpriteAsync(), MorningMiniTitleImage, NoonMiniTitleImage, NightMiniTitleImage);
        Show(LoginBonusAssets.GetLimitedDateBaseSpriteAsync(), DateBaseImages);
    }

    protected override void ShowBonus()
    {
        var info = ((LimitedTimeLoginBonusSceneArgs)RawArg!).Info;
        // All three parts are looked up before any row is filled, so a missing one throws while
        // the rows are still untouched.
        var (morning, daytime, night) = (Find(LimitedTimeLoginBonusKind.Morning), Find(LimitedTimeLoginBonusKind.Daytime), Find(LimitedTimeLoginBonusKind.Night));
        Fill(MorningListPresenter, morning);
        Fill(DaytimeListPresenter, daytime);
        Fill(NightListPresenter, night);

        // Goes by kind and not by position, so the server may send the parts in any order. If a
        // kind comes twice, the first one counts.
        LimitedTimeLoginBonusDetailInfo Find(LimitedTimeLoginBonusKind kind) =>
            Array.Find(info.DetailInfos, part => part.kind == kind) ?? throw new InvalidOperationException($"The bonus has no part for {kind}.");

        void Fill(LimitedTimeLoginBonusListPresenter list, LimitedTimeLoginBonusDetailInfo part)
        {
            // CreateList passes the shared parameters stored here to each item, so this call has
            // to come first.
            list.Initialize(Unit.Default, SceneShared);
            list.CreateList(part);
        }
    }

    /// <summary>
    /// Subscribes once for each panel, so one observable can serve several, as the title base does
    /// for three. The sprite arrives later, and the panel is then measured again to fit it.
    /// </summary>
    private void Show(IObservable<Sprite?> picture, params ReadOnlySpan<ImagePanel> panels)
    {
        foreach (var panel in panels)
        {
            picture.SubscribeToImage(panel, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        }
    }
}
