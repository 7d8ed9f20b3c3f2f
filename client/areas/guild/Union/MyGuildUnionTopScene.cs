using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

/// <summary>The page of a union, the guild's own or another: its rank and its guilds.</summary>
public sealed class MyGuildUnionTopScene : GuildListSceneBase<GuildResponse>
{
    private readonly ReactiveProperty<GuildUnionResponse?> result = new();
    private bool isJoinGuildUnion;

    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public TextElement PointText { get; set; } = null!;

    [Stored]
    public Gauge PointGauge { get; set; } = null!;

    [Stored]
    public ImageElement RankIcon { get; set; } = null!;

    [Stored]
    public Button UnionInfomationButton { get; set; } = null!;

    [Stored]
    public Button UnionJoinButton { get; set; } = null!;

    /// <summary>Stands where the guild can't ask to join.</summary>
    [Stored]
    public UIElement UnionJoinOffPanel { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasFooter => false;

    public override bool UseDefaultTransitionAnimation => true;

    protected override Enum EmptyText => Term.GuildUnion.ExitGuildUnionDone;

    protected override bool ReloadsOnReturn => true;

    private MyGuildUnionTopSceneArgs Args => (MyGuildUnionTopSceneArgs)RawArg!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Link(UnionInfomationButton, () => new GuildUnionInfomationSceneArgs { GuildUnion = result });
        BindClick(UnionJoinButton, () => GuildUnionModel.JoinRequest(result.Value!.Id));
        RankIcon.ShowWhenLoaded(result.OfType<GuildUnionResponse>().Select(static union => GuildUnionModel.GetEmbremSprite(union.UnionRank)).Switch()).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        if (arrival == Arrival.Anew)
        {
            result.Subscribe(ShowUnionInfo).AddTo(VisitDisposables);
        }
    }

    protected override IObservable<(GuildResponse[] Items, int Page)> FetchAsync(int number) => new SolvaneClient().GuildUnion.GetUnionAsync().Select(own =>
    {
        isJoinGuildUnion = own is not null;
        result.SetValueAndForceNotify(Args.IsMyGuildUnion ? own : Args.Data);
        return (result.Value?.Guilds ?? [], 1);
    });

    protected override void AddRow(GuildResponse item)
    {
        var (idle, own) = (result.Value!.RemoveTargettableGuilds, GuildUnionModel.OwnGuildIn(result.Value));
        var isRejectTarget = own is not null && idle.Contains(item.GuildId) && !idle.Contains(own.GuildId) && GuildModel.IsManager;
        var card = AddCard(new() { Model = item, LeadsHome = true, ActionTitle = Term.GuildUnion.RemoveGuildButton, Button = isRejectTarget ? ButtonSetting.Nagative : ButtonSetting.Hidden }, () => Reject(item));

        // Whoever may lose their place should hear why.
        card.TalkButton.Show(true);
    }

    protected override IObservable<Unit> Back() => Args.IsMyGuildUnion ? GuildModelBase.NavigateOwnGuild() : base.Back();

    private void ShowUnionInfo(GuildUnionResponse? union)
    {
        var canAsk = !Args.IsMyGuildUnion && !isJoinGuildUnion && GuildModel.IsManager && union?.Guilds.Length < union?.MaxGuildNum;
        UnionInfomationButton.Show(Args.IsMyGuildUnion && union is not null);
        UnionJoinButton.Show(canAsk);
        UnionJoinOffPanel.Show(!Args.IsMyGuildUnion && !canAsk);
        if (union is null)
        {
            return;
        }

        var (from, next) = (union.CurrentRankMaster.RequirePoint, union.NextRankMaster?.RequirePoint);
        RankText.Text = $"{union.UnionRank}";
        (PointGauge.MaxValue.Value, PointGauge.Value.Value) = next is { } to ? (to - from, union.Point - from) : (1, 1);
        PointText.Text = next is null ? Term.GuildUnion.LevelCapText.GetTerm() : Term.GuildUnion.OneMore.GetTermFormat($"{next.Value - union.Point}");
    }

    private IObservable<Unit> Reject(GuildResponse guild) => new SolvaneClient().GuildUnion.GetRemoveTargetGuildAsync(guild.GuildId)
        .TellRefusal()
        .SelectMany(static vote => Navigation.PopupAsync<GuildUnionRemoveGuildRequestResponse?>(new GuildUnionConfirmRemoveGuildPopupSceneArgs(vote)))
        .SelectMany(vote => vote?.Union is null ? GuildModelBase.NavigateOwnGuild() : Reload());
}
