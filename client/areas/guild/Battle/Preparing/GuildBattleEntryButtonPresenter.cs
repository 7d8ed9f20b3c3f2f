using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Data.GuildBattle;
using Solvane.Share.Responses.Quest;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <param name="Entries">What is chosen so far.</param>
/// <param name="Master">The time that the button stands for.</param>
public sealed record GuildBattleEntryButtonModel(IReadOnlyReactiveProperty<int[]> Entries, GuildBattleEntryMasterResponse Master);

/// <summary>A time at which the guild can fight. When all battles of a day are chosen, it says so instead of adding another.</summary>
public sealed class GuildBattleEntryButtonPresenter : SolvanePresenterBase<GuildBattleEntryButtonModel>
{
    private static readonly Color chosenColor = new(0.11f, 0.42f, 0.16f);

    private readonly Subject<int> entry = new();

    [Stored]
    public UIElement On { get; set; } = null!;

    [Stored]
    public TextElement TimeText { get; set; } = null!;

    [Stored]
    public Button EntryButton { get; set; } = null!;

    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    /// <summary>Tells the time's id when the player chooses it, or no longer does.</summary>
    public IObservable<int> Entry => entry;

    private static int Most => GuildBattleParameterMasterCache.EntryNumByDay;

    public static string TimeOf(int entryId) => $"{GuildBattleEntryMasterCache.FromTimeStringbyEntryId[entryId]} ～ {GuildBattleEntryMasterCache.ToTimeStringbyEntryId[entryId]}";

    public override void Initialize(GuildBattleEntryButtonModel argument, SceneSharedParameters sceneShared)
    {
        var (entries, id) = (argument.Entries, argument.Master.EntryId);
        TimeText.Text = TimeOf(id);
        new CompositeDisposable(
            entries.Subscribe(chosen => Show(chosen.Contains(id), chosen.Length >= Most)),
            EntryButton.SubscribeClick(sceneShared.CanUserInput, () =>
            {
                if (!entries.Value.Contains(id) && entries.Value.Length >= Most)
                {
                    return GuildDialogs.Tell(Term.GuildBattle.Entry, Term.GuildBattle.AlreadyFullentryMessage, $"{Most}");
                }

                entry.OnNext(id);
                return Observable.ReturnUnit();
            })).AddTo(LifetimeDisposables);
    }

    private void Show(bool isChosen, bool isFull)
    {
        On.ShowInPlace(isChosen);
        ButtonText.Text = (isChosen ? Term.GuildBattle.EntryOff : Term.GuildBattle.EntryOn).GetTerm();
        EntryButton.GetComponent<ImprexApplier>()!.SwitchPattern(isChosen ? ImprexPattern.Tertiary : isFull ? ImprexPattern.Secondary : ImprexPattern.Primary);
        if (isChosen)
        {
            TimeText.Source!.Color = chosenColor;
        }
    }
}
