/*
 * Shows a held player's resistances under a headline of role and job, and shortens the panel when
 * the headline is not needed. The base class opens the panel and fills in the resistances,
 * RoleAndJobPresenter fills the headline, and two subscriptions then keep the panel's place and
 * height up to date.
 */
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>What a held player resists, below the role and the job. If the deck is shown too, that names them.</summary>
public sealed class PlayerResistInfoFieldUIPresenter : ResistInfoPresenter<Player>
{
    [Stored]
    public RoleAndJobPresenter RoleAndJobPresenter { get; private set; } = null!;

    public override void Initialize(Player player, SceneSharedParameters sceneShared)
    {
        base.Initialize(player, sceneShared);
        RoleAndJobPresenter.Initialize(player, sceneShared);
        // Measured before the subscriptions below change them. Updates start from these values and
        // so do not add up: offsets of 10 and then 20 end at y + 20, not y + 30.
        var (y, height, headline) = (RootObject.AnchoredPosition.Y, RootObject.GetHeight(), ((RectTransform)RoleAndJobPresenter.Transform).GetHeight());
        player.ResistInfo.ReviseOffestY.Subscribe(offset => RootObject.AnchoredPosition(y: y + offset)).AddTo(LifetimeDisposables);
        player.SimpleDeckInfoVisible.Subscribe(hasDeck =>
        {
            RoleAndJobPresenter.Show(!hasDeck);
            // With a height of 300 and a headline of 60, the panel is 240 high beside a deck and
            // 300 again without it.
            RootObject.SetHeight(hasDeck ? height - headline : height);
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>The icon of a player's role beside the name of the job.</summary>
public sealed class RoleAndJobPresenter : SolvanePresenterBase<Player>
{
    [Stored]
    private RoleIconMiniSpriteSelector roleIconAtlas = null!;

    [Stored]
    private Text jobNameText = null!;

    [Stored]
    public Image RoleIcon { get; private set; } = null!;

    public override void Initialize(Player player, SceneSharedParameters sceneShared)
    {
        RoleIcon.Sprite = roleIconAtlas.GetSprite(player.RoleType);
        (jobNameText.text, jobNameText.Color) = (player.JobName, SolvaneColor.RoleColor.GetColor(player.RoleType));
    }
}
