using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>Those who have fought, below what it has brought them.</summary>
public sealed class BattleResultPartyPresenter : ScriptComponent
{
    [Stored]
    public AvatarView FighterTemplate { get; set; } = null!;

    /// <summary>They look towards the middle.</summary>
    public void Show(AvatarIconParameter[] party, bool hasWon) => GetComponent<PanelBase>()!.Refill(FighterTemplate, party.Index(), (avatar, fighter) =>
    {
        avatar.Flip = 2 * fighter.Index >= party.Length;
        avatar.ShowAs(fighter.Item.JobId, fighter.Item.AvatarInfo, hasWon ? AvatarActionState.Win : AvatarActionState.Depressed);
    });
}
