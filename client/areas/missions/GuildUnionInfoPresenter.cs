using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Mission.Presenters;

/// <summary>The rank of the player's union, and how far the next one is.</summary>
public sealed class GuildUnionInfoPresenter : SolvanePresenterBase<Scripts.Mission>
{
    private const int UnionHelpId = 710050;

    [Stored]
    public UIElement GuildUnionInfoPanel { get; set; } = null!;

    [Stored]
    public DynamicImage GuildRankImage { get; set; } = null!;

    [Stored]
    public TextElement GuildRankText { get; set; } = null!;

    [Stored]
    public TextElement NextRankRequirePontText { get; set; } = null!;

    [Stored]
    public Gauge GuildUnionRankProgressGauge { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override void Initialize(Scripts.Mission mission, SceneSharedParameters sceneShared)
    {
        HelpPromptButtonPresenter.Initialize(UnionHelpId, sceneShared);
        mission.Changed.StartWith(Unit.Default).Subscribe(_ =>
        {
            GuildUnionInfoPanel.Show(mission.GuildUnionInfo is not null);
            if (mission.GuildUnionInfo is { } union)
            {
                var missing = union.NextRankRequirePont - union.CurrentPointValue;
                (GuildRankText.Text, NextRankRequirePontText.Text) = ($"聯盟等級 {union.Rank}", missing > 0 ? $"還有{missing:#,0}" : "");
                (GuildUnionRankProgressGauge.MaxValue.Value, GuildUnionRankProgressGauge.Value.Value) = (union.NextRankRequirePont, Math.Min(union.CurrentPointValue, union.NextRankRequirePont));
                GuildRankImage.Bind(union.GuildUnionRankAsset.LoadSpriteAsync());
            }
        }).AddTo(LifetimeDisposables);
    }
}
