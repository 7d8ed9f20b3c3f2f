using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>Those who have fought, below what it has brought them.</summary>
public sealed class BattleResultPartyPresenter : ScriptComponent
{
    [Stored]
    public AvatarView[] Avatars { get; set; } = [];

    public void Show(AvatarIconParameter[] party, bool hasWon)
    {
        foreach (var (index, avatar) in Avatars.Index())
        {
            avatar.Show(index < party.Length);
            if (index < party.Length)
            {
                avatar.ShowAs(party[index].JobId, party[index].AvatarInfo, hasWon ? AvatarActionState.Win : AvatarActionState.Depressed);
            }
        }
    }
}
