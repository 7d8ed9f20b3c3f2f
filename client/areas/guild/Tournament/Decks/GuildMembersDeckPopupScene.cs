/*
 * Shows the decks of one guild's members in a popup, along with the guild's name, a notice and the
 * time that remains. The scene keeps no state but its model: InitializeCore ties the stored
 * elements to the model's reactive values, and Fill asks the model to load the guild given in
 * GuildMembersDeckPopupSceneArgs. Since the elements follow the model, Fill writes to none of them
 * itself.
 */
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Presenter;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scenes;

/// <param name="battleStartTime">When the guild fights next.</param>
public sealed class GuildMembersDeckPopupSceneArgs(long guildId, string guildName, DateTime? battleStartTime) : SolvaneSceneArgsBase(SceneNames.GuildMembersDeckPopup)
{
    public long GuildId => guildId;

    public string GuildName => guildName;

    public DateTime? BattleStartTime => battleStartTime;
}

/// <summary>What the members of a guild fight with.</summary>
public sealed class GuildMembersDeckPopupScene : CampSceneBase
{
    private readonly GuildMembersDeckPopup model = new();

    [Stored]
    public GuildMemberDeckListPresenter DeckList { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpButton { get; set; } = null!;

    [Stored]
    public int HelpId { get; set; }

    [Stored]
    public TextElement GuildNameTextElement { get; set; } = null!;

    [Stored]
    public TextElement NotifyTextElement { get; set; } = null!;

    [Stored]
    public UIElement RemainTimeElement { get; set; } = null!;

    [Stored]
    public UIElement RemainTimePrefixElement { get; set; } = null!;

    [Stored]
    public TextElement RemainTimeText { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasFooter => false;

    public override bool HasUniqueBackButton => true;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => GuildBattleSceneBase.ShowArena(this);

    /// <summary>The list fills while the screen is shown.</summary>
    protected override void Fill(Arrival arrival)
    {
        // On any other arrival the model keeps what it has already loaded.
        if (arrival == Arrival.Anew)
        {
            // Fill starts the load and doesn't wait for it, so it ends before the decks need be
            // there. The subscription goes to VisitDisposables, whereas the bindings made in
            // InitializeCore go to LifetimeDisposables. Args of another type make the cast throw.
            model.ResetAsync((GuildMembersDeckPopupSceneArgs)RawArg!).Subscribe().AddTo(VisitDisposables);
        }
    }

    protected override void InitializeCore()
    {
        model.RemainTimer.Subscription.AddTo(LifetimeDisposables);
        HelpButton.Initialize(HelpId, SceneShared);
        DeckList.Initialize(model.DeckList, SceneShared);
        // The click and the bindings are gathered so that they end together with the scene.
        // RemainTime may be null, which is written as empty text.
        new CompositeDisposable(
            CloseButton.SubscribeClick(CanUserInput, model.CloseAsync),
            model.GuildName.SubscribeToText(GuildNameTextElement),
            model.NotifyText.SubscribeToText(NotifyTextElement),
            model.RemainTimer.HasRemainTime.Subscribe(RemainTimeElement.ShowInPlace),
            model.RemainTimer.HasRemainTimePrefix.SubscribeToShow(RemainTimePrefixElement),
            model.RemainTimer.RemainTime.SubscribeToText(RemainTimeText, static text => text ?? ""))
            .AddTo(LifetimeDisposables);
    }
}
