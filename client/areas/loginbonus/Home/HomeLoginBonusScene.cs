/*
 * Shows the waiting bonuses as web pages, highest priority first, until none is left, and then
 * goes back. ArriveAsync fetches the first page, Fill makes its bonus the target and OnEnter opens
 * it, so Fill has to run before OnEnter. A signal from the page or a global back leads to Close,
 * which takes the shown bonus out of the collection in ApplicationContext and opens the next one.
 * The page can also send an observable of its own, which is stored for later and ends the scene.
 */
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Quorin.Features.WebPages;

namespace Solvane.Quorin.Areas.Home.Scenes;

public sealed class HomeLoginBonusSceneArgs() : SolvaneSceneArgsBase(SceneNames.HomeLoginBonus);

/// <summary>Shows the pages of the waiting bonuses one after the other.</summary>
public sealed class HomeLoginBonusScene : SolvaneSceneBase
{
    private readonly ReactiveProperty<HomeLoginBonus> targetBonus = new();
    private readonly WebViewPresenterArgs page = new() { ObservableUnitEventTrigger = new(), ObservableEventTrigger = new(), StartsWaysLater = true };
    private bool canTap = true;

    [Stored]
    private WebViewPresenter webViewPresenter = null!;

    private static ReactiveCollection<HomeLoginBonus> Bonuses => ApplicationContext.Current.HomeLoginBonusCollection;

    /// <summary>
    /// MaxBy gives null for an empty collection, hence the exception. Among equal priorities the
    /// bonus that stands first wins.
    /// </summary>
    private static HomeLoginBonus Next => Bonuses.MaxBy(static bonus => bonus.Priority) ?? throw new InvalidOperationException("There is no login bonus to show.");

    public override IObservable<Unit> OnEnter(NavigationOptions options) => base.OnEnter(options).SelectMany(_ => OpenPage()).SelectMany(static _ => LoadingDisplay.GetSceneChange().Hide());

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        webViewPresenter.Leave();
        return LoadingDisplay.GetSceneChange().Show().SelectMany(_ => base.OnLeave(options));
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Close();

    protected override void InitializeCore()
    {
        webViewPresenter.Initialize(page, SceneShared);
        page.ObservableUnitEventTrigger!.Where(_ => canTap).Subscribe(_ =>
        {
            // Drops further signals until the next page has opened. After the last bonus it stays
            // false, so leaving can't be started twice from here.
            canTap = false;
            Close().Subscribe();
        }).AddTo(LifetimeDisposables);
        page.ObservableEventTrigger!.Take(1).Subscribe(static way =>
        {
            ApplicationContext.Current.HomeLoginBonusObservable = way;
            Leave().Subscribe();
        }).AddTo(LifetimeDisposables);
        // A new subscriber first gets the property's current value, which is still null here.
        // Skipping it means that only bonuses set by Fill or Close are marked as read.
        targetBonus.Skip(1).Subscribe(static bonus => HomeLoginBonus.SetBonusAlreadyRead(bonus).Subscribe()).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Asks for Next because targetBonus is still unset until Fill, which then picks the same bonus
    /// if the collection hasn't changed.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => webViewPresenter.View.FetchAsync(AddressOf(Next));

    protected override void Fill(Arrival arrival)
    {
        targetBonus.Value = Next;
        webViewPresenter.View.ShowFetched();
    }

    private static IObservable<Unit> Leave() => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default);

    private static string AddressOf(HomeLoginBonus bonus) => WebViewUrlType.HomeLoginBonus.ToUrlByStringId(bonus.Id);

    private IObservable<Unit> OpenPage() => webViewPresenter.Enter(AddressOf(targetBonus.Value));

    /// <summary>Goes on to the next bonus, or home after the last.</summary>
    private IObservable<Unit> Close()
    {
        // Runs at the call, not on subscription. With priorities 3 and 1, the first Close removes
        // 3 and opens 1, and the second finds the collection empty and leaves.
        Bonuses.Remove(targetBonus.Value);
        if (Bonuses.Count == 0)
        {
            return Leave();
        }

        targetBonus.Value = Next;
        return OpenPage().Do(_ => canTap = true);
    }
}
