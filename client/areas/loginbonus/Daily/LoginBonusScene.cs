/*
 * Runs the visit to the daily bonus. Fill subscribes ShowPage to the page number in the info, and
 * OnEnter starts the timer that changes this number. Taps go to GoOn, which turns the page or,
 * once canClose is set, navigates back. ShowPage sets the guide, the decoration, the large reward
 * and the list, and updates canClose. The background from ArriveAsync and the guide's name from
 * InitializeCore are kept for pages without guests.
 */
using System.Globalization;
using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

public sealed class LoginBonusSceneArgs(LoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.LoginBonus)
{
    public LoginBonusInfo LoginBonusInfo { get; } = info;
}

/// <summary>Hands out the day's rewards, page by page, with a word from the guide to each. A tap turns the page, after the last it leads on.</summary>
public sealed class LoginBonusScene : SolvaneSceneBase
{
    private const string PageSound = "SE_1223";

    /// <summary>Seconds for which a new page can't be turned.</summary>
    private const double PageLockTime = 2.5;

    private Texture? defaultBackGround;
    private string defaultNaviName = "";
    /// <summary>
    /// ShowPage sets this for each page, and GoOn reads it to choose between turning the page and
    /// leaving.
    /// </summary>
    private bool canClose;

    [Stored]
    public UIElement DailyBonusHeaderTitleImage { get; set; } = null!;

    [Stored]
    public UIElement EventBonusHeaderTitleImage { get; set; } = null!;

    /// <summary>Shows the header of a bonus with guests.</summary>
    [Stored]
    public UIElement CollaboHeader { get; set; } = null!;

    [Stored]
    public LoginBonusPickUpItemPresenter PickUpItemPresenter { get; set; } = null!;

    [Stored]
    public LoginBonusItemListPresenter ItemListPresenter { get; set; } = null!;

    /// <summary>Looks like a button and tells that this is the last page. Taps go through it.</summary>
    [Stored]
    public UIElement DummyOkButton { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger SkipOrCloseButton { get; set; } = null!;

    [Stored]
    public EffectController GlitterEffect { get; set; } = null!;

    [Stored]
    public BackgroundSetter BackGroundSetter { get; set; } = null!;

    /// <summary>
    /// The guide's scene has to be there too, since the pages change the guide's figure, name and
    /// lines.
    /// </summary>
    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new NaviCharaCampSceneArgs((int)NaviCharaFigureId.LoginBonus));

    private static NaviCharaCamp Navi => ApplicationContext.Current.NaviCharaCamp;

    private LoginBonusInfo Info => ((LoginBonusSceneArgs)RawArg!).LoginBonusInfo;

    public override IObservable<Unit> ActivateNextFrameAsync() => Observable.ReturnUnit();

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        // The first page's line is set here because ShowPage leaves it out for page 0. There must
        // be at least one page, or the index throws.
        Info.AllInfo[Info.DisplayInfoNumber.Value].SetNaviMessages();
        return base.OnEnter(options).SelectMany(static _ => LoadingDisplay.GetSceneChange().Hide()).Do(_ =>
        {
            GlitterEffect.Play();
            SolvaneAudioPlayer.SE.Play(PageSound);
            // This forced notification is what draws the first page. It waits until the loading
            // display is hidden, so that the page's time doesn't run out behind it.
            Info.StartAutoPlay(0);
        });
    }

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        // Without this the timer would go on turning pages after the visit.
        Info.StopAutoPlay();

        return base.OnLeave(options);
    }

    protected override void InitializeCore()
    {
        defaultNaviName = Term.Shared.NaviCharaName.GetTerm();
        PickUpItemPresenter.Initialize(Unit.Default, SceneShared);
        ItemListPresenter.Initialize(Unit.Default, SceneShared);
        SkipOrCloseButton.SubscribeClick(CanUserInput, GoOn).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => LoginBonusAssets.GetDailyBackgroundSpriteAsync().Do(picture =>
    {
        defaultBackGround = picture?.Texture;
        // Decorate sets the background through its texture, so the setter is switched to that mode
        // first.
        BackGroundSetter.Mode = BackgroundManager.Mode.Texture;
    }).ToUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            // A reactive property gives its present value on subscription. Skip drops it, or a
            // page would be drawn here and again when OnEnter starts the timer. Only a new arrival
            // subscribes, so coming back doesn't show each page twice.
            Info.DisplayInfoNumber.Skip(1).Where(number => number < Info.AllInfo.Count).Subscribe(ShowPage).AddTo(VisitDisposables);
        }
    }

    /// <summary>Shows a page, and keeps it for a while from being turned.</summary>
    private void ShowPage(int number)
    {
        var page = Info.AllInfo[number];
        DisableUserInput();
        // The timer isn't tied to the scene's disposables, so input comes back even if the scene
        // goes away within these 2.5 seconds.
        Observable.Timer(PageLockTime).Subscribe(static _ => EnableUserInput());

        ChooseNavi(page);
        Decorate(page);
        if (page.IsSpecial)
        {
            PickUpItemPresenter.CreateSpecialPickUpItem(page.Item);
        }
        else
        {
            PickUpItemPresenter.CreateDailyPickUpItem(page.Item, page.IsNext);
        }

        // When the next reward is on the same page as today's, the list from the page before stays
        // as it is, with today's marks.
        if (page.IsItemListRemake)
        {
            ItemListPresenter.CreateItemList(page.IsSpecial, page.Title, page.PageItems, page.Order, page.IsCurrentPageLoop, page.IsNext);
        }

        // The first page got its line and sound on the way in.
        if (number > 0)
        {
            // Who speaks and the pictures of the rewards are there after that.
            Rendering.KeepPicture(frames: 2);
            page.SetNaviMessages();
        }

        // OnEnter has played the sound for page 0, and the next daily page at index 1 plays its
        // own in the pick-up presenter. After a daily bonus, the special pages from index 2 on get
        // theirs here.
        if (number > 1 && !page.IsNext)
        {
            SolvaneAudioPlayer.SE.Play(PageSound);
        }

        // With 3 pages this becomes true at number 2.
        canClose = number == Info.AllInfo.Count - 1;
        DummyOkButton.ShowInPlace(canClose);
    }

    private void ChooseNavi(LoginBonusDetailInfo page)
    {
        var isGuest = page.IsSpecial && page.IsCollabo();
        Navi.NaviCharacter.Value = isGuest ? page.NaviCharaSpine : ((int)NaviCharaFigureId.LoginBonus).ToString(CultureInfo.InvariantCulture);
        Navi.NaviCharaName.Value = isGuest ? page.NaviCharaName : defaultNaviName;
    }

    private void Decorate(LoginBonusDetailInfo page)
    {
        var isGuest = page.IsSpecial && page.IsCollabo();
        // The background can't be null for a guest, because IsCollabo requires all the guest's
        // parts.
        BackGroundSetter.Texture = isGuest ? page.BackGroundImage!.Texture : defaultBackGround;
        CollaboHeader.GetComponent<Image>()!.Sprite = page.HeaderImage;
        CollaboHeader.Visibility.Value = VisibleIf(isGuest);
        DailyBonusHeaderTitleImage.Visibility.Value = VisibleIf(!page.IsSpecial);
        EventBonusHeaderTitleImage.Visibility.Value = VisibleIf(page.IsSpecial && !isGuest);

        static Visibility VisibleIf(bool isVisible) => isVisible ? Visibility.Visible : Visibility.Collapsed;
    }

    private IObservable<Unit> GoOn()
    {
        if (!canClose)
        {
            Info.ForceNextPlay();
            return Observable.ReturnUnit();
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        // The loading display covers the screen before the way back begins. The guide is shared
        // through the application context, so the name is put back afterwards in case the last
        // page had a guest.
        return LoadingDisplay.GetSceneChange().Show()
            .SelectMany(static _ => NavigationService.Current.NavigateBackAsync(Unit.Default))
            .Do(_ => Navi.NaviCharaName.Value = defaultNaviName)
            .ToUnit();
    }
}
