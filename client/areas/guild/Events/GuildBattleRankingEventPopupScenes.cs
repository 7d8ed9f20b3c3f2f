using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Loading;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;

public sealed class GuildBattleRankingEventClassListPopupSceneArgs() : PopupSceneArgsBase(SceneNames.GuildBattleRankingEventClassListPopup);

/// <param name="targetClass">The class to enter.</param>
public sealed class GuildBattleRankingEventEntryPopupSceneArgs(GuildBattleEventClassModel targetClass) : PopupSceneArgsBase(SceneNames.GuildBattleRankingEventEntryPopup)
{
    public GuildBattleEventClassModel TargetClass => targetClass;
}

/// <param name="targetClass">The class for which the guild's rank is too low.</param>
public sealed class GuildBattleRankingEventCanNotEntryPopupSceneArgs(GuildBattleEventClassModel targetClass) : PopupSceneArgsBase(SceneNames.GuildBattleRankingEventCanNotEntryPopup)
{
    public GuildBattleEventClassModel TargetClass => targetClass;
}

/// <summary>The event's classes, the highest first.</summary>
public sealed class GuildBattleRankingEventClassListPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public PanelBase ClassParent { get; set; } = null!;

    [Stored]
    public GuildBattleRankingEventClassListItemPresenter ClassPrefab { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CloseButton);
        RankingEvent.Changes.Select(static current => current.RankingEventModel).OfType<GuildBattleRankingEventModel>().Subscribe(model => ClassParent.Refill(
            ClassPrefab,
            model.EventClasses.OrderByDescending(static row => row.Class).Select(row => new GuildBattleRankingEventClassListItemPresenterArgs(model.EntryClass, row)),
            (item, row) => item.Initialize(row, SceneShared))).AddTo(LifetimeDisposables);
    }
}

/// <summary>At which of the guild's times it fights for the event. It answers whether the guild has entered.</summary>
public sealed class GuildBattleRankingEventEntryPopupScene : ArgumentPopupSceneBase<GuildBattleRankingEventEntryPopupSceneArgs>
{
    private readonly ReactiveProperty<int> selectedEntry = new();

    [Stored]
    public DynamicImage ClassBannerImage { get; set; } = null!;

    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    /// <summary>For the guild's first time and the second.</summary>
    [Stored]
    public Button[] BattleTimeButtons { get; set; } = [];

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CacnelButton { get; set; } = null!;

    private static int[] Times => [GuildModel.Instance().LastStatus.BattleEntry1.Value, GuildModel.Instance().LastStatus.BattleEntry2.Value];

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CacnelButton, static () => CloseAsync(false));
        foreach (var (index, button) in BattleTimeButtons.Index())
        {
            button.SubscribeTap(CanUserInput, () => selectedEntry.Value = selectedEntry.Value == Times[index] ? 0 : Times[index]).AddTo(LifetimeDisposables);
        }

        selectedEntry.Subscribe(_ => ShowTimes()).AddTo(LifetimeDisposables);
        BindClick(OkButton, Enter);
    }

    protected override void Fill(GuildBattleRankingEventEntryPopupSceneArgs args)
    {
        HeaderText.Text = $"{RankingEvent.Current?.Name}參加";
        ClassBannerImage.Bind(args.TargetClass.BannerSprite);
        selectedEntry.SetValueAndForceNotify(RankingEvent.Current?.RankingEventModel?.EntryId ?? 0);
    }

    private void ShowTimes()
    {
        foreach (var (button, time) in BattleTimeButtons.Zip(Times))
        {
            button.Show(time != 0);
            button.GetComponentInChildren<TextElement>(true)!.Text = time == 0 ? "" : RankingEvent.StartOf(time);
            button.GetComponent<ImprexApplier>()!.SwitchPattern(time == selectedEntry.Value ? ImprexPattern.Primary : ImprexPattern.Secondary);
        }

        OkButton.SetInteractableWithSwitchPattern(selectedEntry.Value != 0);
    }

    /// <summary>The list of classes below closes too. Whoever has lost their guild meanwhile has no event.</summary>
    private IObservable<Unit> Enter() => RankingEvent.Current?.RankingEventModel is not { } model ? GuildModelBase.LeaveLostGuild()
        : model.ExecuteEntry(Args.TargetClass.Class, selectedEntry.Value).SelectMany(static _ =>
        {
            NavigationService.Current.Forget(static place => place is GuildBattleRankingEventClassListPopupSceneArgs);
            return CloseAsync(true);
        });
}

/// <summary>Which rank a class asks for, and which the guild has.</summary>
public sealed class GuildBattleRankingEventCanNotEntryPopupScene : ArgumentPopupSceneBase<GuildBattleRankingEventCanNotEntryPopupSceneArgs>
{
    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    [Stored]
    public TextElement AttentionText { get; set; } = null!;

    [Stored]
    public TextElement CurrentGuildRankText { get; set; } = null!;

    [Stored]
    public ImageElement GuildRankImage { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector GuildRankIcons { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(OkButton);

    protected override void Fill(GuildBattleRankingEventCanNotEntryPopupSceneArgs args)
    {
        HeaderText.Text = $"{RankingEvent.Current?.Name}參加";
        AttentionText.Text = $"公會等級未達到{args.TargetClass.RequireGuildRank}以上\n無法參加{args.TargetClass.Class.ToLabelName()}";
        var rank = GuildModel.Instance().GuildStatus.Value?.GuildRank.Value ?? default;
        (CurrentGuildRankText.Text, GuildRankImage.Sprite) = ($"{rank}", GuildRankIcons.GetIconByRank(rank));
    }
}
