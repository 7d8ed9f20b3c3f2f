using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scripts;

/// <summary>The decks that the members of a guild last took into a battle. They come one by one, each when the pictures of the last are there.</summary>
public sealed class GuildMembersDeckPopup
{
    private readonly ReactiveProperty<bool> isLoading = new();
    private readonly Subject<Unit> resets = new();

    public GuildMembersDeckPopup() => NotifyText = DeckList.ObserveCountChanged(notifyCurrentCount: true)
        .CombineLatest(isLoading, static (count, loads) => (loads || count > 0 ? Term.GuildBattle.DeckListNotifyText : Term.GuildBattle.EmptyDeckListNotifyText).GetTerm())
        .ToReadOnlyReactiveProperty();

    public ReactiveCollection<GuildMembersDeckElement> DeckList { get; } = [];

    public ReactiveProperty<string> GuildName { get; } = new("");

    public IReadOnlyReactiveProperty<string> NotifyText { get; }

    /// <summary>Counts down to the guild's next battle.</summary>
    public GuildBattleRemainTimer RemainTimer { get; } = new();

    /// <summary>Shows another guild. What still loads for the last one is called off.</summary>
    public IObservable<Unit> ResetAsync(GuildMembersDeckPopupSceneArgs args)
    {
        ArgumentNullException.ThrowIfNull(args);
        resets.OnNext(Unit.Default);
        GuildName.Value = args.GuildName;
        RemainTimer.Reset(args.BattleStartTime);
        DeckList.Clear();
        return Observable.Defer(() =>
        {
            isLoading.Value = true;
            return new SolvaneClient().GuildBattle.GetLastDeckAsync(args.GuildId)
                .SelectMany(decks => decks.Select(deck => AddAsync(deck, args)).Concat().LastOrDefaultAsync())
                .Ensure(() => isLoading.Value = false);
        }).TakeUntil(resets);
    }

    public IObservable<Unit> CloseAsync() => NavigationService.Current.NavigateBackAsync(null).ToUnit();

    private IObservable<Unit> AddAsync(GuildBattleLastDeckResponse deck, GuildMembersDeckPopupSceneArgs args) => Observable.Defer(() =>
    {
        var element = new GuildMembersDeckElement(deck, args);
        DeckList.Add(element);
        return element.WaitInitializationAsync();
    });
}
