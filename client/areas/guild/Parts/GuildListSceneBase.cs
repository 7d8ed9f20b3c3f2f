using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>The cards of a list, what stands there without any, and the button for the next page.</summary>
public sealed class GuildList : ScriptComponent
{
    [Stored]
    public ScrollViewer Viewer { get; set; } = null!;

    [Stored]
    public PanelBase Rows { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter Empty { get; set; } = null!;

    /// <summary>A line above the cards.</summary>
    [Stored]
    public TextElement Caption { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public GuildListItemPresenter Card { get; set; } = null!;

    public void ShowCaption(string text)
    {
        Caption.Text = text;
        Caption.Show(text.Length > 0);
    }

    public TRow Add<TRow>(TRow template, int index)
        where TRow : Component => Rows.AddCopy(template.SceneObject, index).GetComponent<TRow>()!;
}

/// <summary>A screen that lists guilds, unions or players, one page at a time. The server says which page follows the last.</summary>
public abstract class GuildListSceneBase<T> : GuildPageSceneBase
{
    private readonly ReactiveProperty<T[]> items = new([]);
    private readonly Subject<Unit> requestSearch = new();
    private readonly Subject<Func<IObservable<Unit>>> chosen = new();
    private int page = 1;
    private int rowCount;
    private bool isShown;

    [Stored]
    public GuildList List { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Guild;

    protected IReadOnlyReactiveProperty<T[]> Items => items;

    /// <summary>Hears when the page in view is out of date.</summary>
    protected IObserver<Unit> RequestSearch => requestSearch;

    protected abstract Enum EmptyText { get; }

    /// <summary>Whether the list is fetched again when the player comes back to it.</summary>
    protected virtual bool ReloadsOnReturn => false;

    protected virtual int NextPage => page + 1;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? Search(1) : arrival == Arrival.Back && ReloadsOnReturn ? Reload() : Observable.ReturnUnit();

    /// <summary>Gives the page that the server has served. A list of one page ignores the number.</summary>
    protected abstract IObservable<(T[] Items, int Page)> FetchAsync(int number);

    protected abstract void AddRow(T item);

    protected override void InitializeCore()
    {
        List.Empty.SetDescription(EmptyText.GetTerm());
        BindClick(List.NextButton, () => Search(NextPage));
        chosen.SubscribeWithCondition(CanUserInput, static action => action()).AddTo(LifetimeDisposables);
        requestSearch.Select(_ => Reload().OrNothing()).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Rows read the arguments, so the first ones come only now.</summary>
    protected override void Fill(Arrival arrival)
    {
        if (!isShown)
        {
            isShown = true;
            items.Subscribe(Show).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>The player stays where they have scrolled to.</summary>
    protected IObservable<Unit> Reload() => Search(page, isReload: true);

    protected void Remove(Func<T, bool> isGone) => items.Value = [.. items.Value.Where(item => !isGone(item))];

    protected void Replace(T[] others) => items.Value = others;

    protected TRow Add<TRow>(TRow template)
        where TRow : Component => List.Add(template, rowCount++);

    /// <param name="args">What it shows.</param>
    /// <param name="action">What both of its buttons do, unless the negative one has an action of its own.</param>
    /// <param name="negativeAction">That one.</param>
    protected GuildListItemPresenter AddCard(GuildListItemPresenterArgs args, Func<IObservable<Unit>> action, Func<IObservable<Unit>>? negativeAction = null)
    {
        var card = Add(List.Card);
        card.Initialize(args, SceneShared);
        BindRow(card.ActionButton, action);
        BindRow(card.NagativeButton, negativeAction ?? action);
        return card;
    }

    /// <summary>The button goes with its row, but an action that has begun belongs to the screen: it may change the list before it ends.</summary>
    protected void BindRow(Button button, Func<IObservable<Unit>> action) =>
        button.OnClickAsObservable().Where(_ => CanUserInput.Value).WithoutDoubles().Subscribe(_ => chosen.OnNext(action)).AddTo(button);

    /// <summary>Keeps the number of members in the line above the cards.</summary>
    protected void CaptionMembers() => OwnGuild.Follow(static status => status.MemberNum.Select(count => GuildTexts.OfMembers(count, status.MaxMemberNum)))
        .Subscribe(count => List.ShowCaption($"{Term.Guild.MemberCount.GetTerm()} {count}"))
        .AddTo(LifetimeDisposables);

    private IObservable<Unit> Search(int number, bool isReload = false) => FetchAsync(number).Do(found =>
    {
        if (!isReload || found.Page != page)
        {
            List.Viewer.ResetScrollPosition(forceUpdate: true);
        }

        (page, items.Value) = (found.Page, found.Items);
    }).ToUnit();

    private void Show(T[] shown)
    {
        List.Rows.Clear();
        rowCount = 0;
        Array.ForEach(shown, AddRow);
        List.Empty.Show(shown.Length == 0);
    }
}
