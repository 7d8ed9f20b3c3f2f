/*
 * Runs the page on which people are ticked for a group, and puts the outcome into ResultContainer
 * once the page has gone back. The same SelectableChatMember objects stand in candidates
 * (everybody on offer), shown (one page of those that the search finds) and selection (those
 * ticked). A tap changes an object's IsSelected, and a subscription made in
 * RefreshMembersFromArgument then moves it into or out of selection, which drives the footer and
 * the OK button.
 */
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Lets the player choose people for a group.</summary>
public sealed class AddRoomMemberScene : ChatPageSceneBase
{
    private const double TypingSeconds = 0.1;

    private readonly ReactiveCollection<SelectableChatMember> candidates = [];
    private readonly ReactiveCollection<SelectableChatMember> shown = [];
    private readonly ReactiveCollection<SelectableChatMember> selection = [];
    private readonly ReactiveProperty<int> page = new(1);
    private readonly ReactiveProperty<int> lastPage = new(1);

    [Stored]
    public SelectableChatMemberListPresenter FriendList { get; set; } = null!;

    [Stored]
    public SelectableChatMemberListPresenter SelectedFriendList { get; set; } = null!;

    [Stored]
    public InputField SearchInput { get; set; } = null!;

    [Stored]
    public TextElement FooterTitleText { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    [Stored]
    public PageNumberPresenter PageViewPresenter { get; set; } = null!;

    private AddRoomMemberSceneArgs Args => (AddRoomMemberSceneArgs)RawArg!;

    protected override void Fill(Arrival arrival)
    {
        // Any other arrival keeps the ticks and the page as they were.
        if (arrival == Arrival.Anew)
        {
            RefreshMembersFromArgument();
        }
    }

    protected override void InitializeCore()
    {
        FriendList.Initialize(shown, SceneShared);
        SelectedFriendList.Initialize(selection, SceneShared);
        PageViewPresenter.Initialize((page, lastPage), SceneShared);
        candidates.SubscribeToEmptyNotice(EmptyPanel).AddTo(LifetimeDisposables);
        // Skip(1) drops the value that the property sends on subscription, when there are no
        // candidates yet. RefreshMembersFromArgument shows the first page itself.
        page.Skip(1).Subscribe(_ => ShowPage()).AddTo(LifetimeDisposables);
        // A new search starts on page 1. The notice is forced because setting 1 over 1 would
        // otherwise tell nobody, and the list would still show the old search.
        SearchInput.OnValueChangedAsObservable().Skip(1).Throttle(TypingSeconds).Subscribe(_ => page.SetValueAndForceNotify(1)).AddTo(LifetimeDisposables);
        // With true the present count comes at once, so OK is off from the start while nobody is
        // chosen.
        selection.ObserveCountChanged(true)
            .Subscribe(count => (FooterTitleText.Text, OkButton.Interactable) = (Term.Chat.SelectedMembers.GetTermFormat(count), count > 0))
            .AddTo(LifetimeDisposables);
        BindClick(CloseButton, Back);
        BindClick(OkButton, () => Answer([.. selection.Select(static chosen => chosen.Member.Value)]));
    }

    /// <summary>Who thinks better of it keeps the choice that they came with, unless they have taken everybody out of it.</summary>
    protected override IObservable<Unit> Back() => Answer(selection.Count == 0 ? [] : [.. Args.SelectedMembers ?? []]);

    private IObservable<Unit> Answer(ChatMember[] members)
    {
        // Read before going back, so that the later write doesn't depend on RawArg. Without a
        // container the choice is dropped.
        var container = Args.ResultContainer;
        return base.Back().Do(_ => container?.SetValueAndForceNotify(members));
    }

    private void RefreshMembersFromArgument()
    {
        Array.ForEach([candidates, shown, selection], static list => list.Clear());
        foreach (var member in Args.Members ?? AddRoomMemberSceneArgs.Acquaintances)
        {
            // Passing candidates itself makes the limit in SetSelected count ticks on all pages,
            // not just the one shown. Somebody in SelectedMembers who isn't on offer gets no
            // object here and so never enters selection.
            candidates.Add(new(member, candidates, Args.SelectedMembers?.Contains(member) == true));
        }

        // Subscribing delivers the present value at once, so those ticked beforehand enter
        // selection here in the order of candidates; later ones join at the end. Removing first
        // keeps anyone from standing there twice. The subscriptions end with the visit.
        new CompositeDisposable(candidates.Select(candidate => candidate.IsSelected.Subscribe(isSelected =>
        {
            selection.Remove(candidate);
            if (isSelected)
            {
                selection.Add(candidate);
            }
        }))).AddTo(VisitDisposables);
        ShowPage();
    }

    /// <summary>
    /// Upper and lower case must match, and an empty search text finds everybody.
    /// </summary>
    private void ShowPage() =>
        shown.ReplaceAll(Pages.Cut([.. candidates.Where(candidate => candidate.Member.Value.Name.Contains(SearchInput.Text, StringComparison.Ordinal))], page, lastPage));
}
