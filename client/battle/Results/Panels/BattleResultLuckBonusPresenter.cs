using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>The luck of each player, and the chests that it has brought.</summary>
public sealed class BattleResultLuckBonusPresenter : BattleResultContentsPresenterBase
{
    private const string ExplainedKey = "BattleResult.LuckExplained";
    private const int OmikujiArticleId = 600040;
    private const double SecondsPerChest = 0.3;

    /// <summary>With more of them there is no room left for an explanation.</summary>
    private const int FewMembers = 2;

    [Stored]
    public PanelBase UserListPanel { get; set; } = null!;

    [Stored]
    public BattleResultLuckBonusUserPresenter LuckUserTemplate { get; set; } = null!;

    /// <summary>Tells what luck is good for, the first time.</summary>
    [Stored]
    public UIElement Explanation { get; set; } = null!;

    /// <summary>Tells what the arrows mean that stand beside some of the luck.</summary>
    [Stored]
    public UIElement FortuneNote { get; set; } = null!;

    public override QuestResultWindowType WindowType => QuestResultWindowType.LuckBonus;

    public override int ArticleId => Model.Result.IsChatOmikujiAvailable ? OmikujiArticleId : 0;

    public override IEnumerator OnOpen()
    {
        Preferences.SetInt(ExplainedKey, 1);
        foreach (var chest in UserListPanel.GetComponentsInChildren<BattleResultLuckBonusUserPresenter>().SelectMany(static row => row.Chests).ToArray())
        {
            chest.PlayAppearSound();
            chest.AppearAsync().Beside(this);
            yield return Observable.Timer(SecondsPerChest).ToWait();
        }
    }

    protected override void Fill()
    {
        UserListPanel.Refill(LuckUserTemplate, Model.Members, (row, member) =>
        {
            row.FaceImage.AvatarIconCache = Model.Faces;
            row.Initialize(member, SceneShared);
        });
        FortuneNote.Show(Array.Exists(Model.Members, static member => member.AdditionalLuck != 0));
        Explanation.Show(Model.Members.Length <= FewMembers && Preferences.GetInt(ExplainedKey, 0) == 0);
    }
}

public sealed class BattleResultLuckBonusUserPresenter : SolvanePresenterBase<QuestResultMember>
{
    [Stored]
    public AvatarIconPresenter FaceImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement LuckText { get; set; } = null!;

    [Stored]
    public TreasureBoxView[] BoxElements { get; set; } = [];

    [Stored]
    public UIElement ArrowImage { get; set; } = null!;

    /// <summary>Those that the player has won.</summary>
    public TreasureBoxView[] Chests { get; private set; } = [];

    /// <summary>A fortune that has raised or lowered the luck colours it.</summary>
    public static string GetLuckText(int luck, int additionalLuck)
    {
        var (arrow, color) = additionalLuck switch
        {
            >= 200 => ("↑", "#E65BFF"),
            >= 100 => ("↑", "#FFD249"),
            > 0 => ("↑", "#78EAFF"),
            < 0 => ("↓", "#FF944D"),
            _ => ("", "#FFFFFF"),
        };
        return $"<color={color}>{arrow}{luck / 10f:0.0}%</color>";
    }

    public override void Initialize(QuestResultMember member, SceneSharedParameters sceneShared)
    {
        FaceImage.Initialize(new ReactiveProperty<AvatarIconParameter?>(member.Face), sceneShared);
        (NameText.Text, LuckText.Text) = (member.UserData.User.Name, GetLuckText(member.Luck, member.AdditionalLuck));
        ArrowImage.ShowInPlace(member.Rewards.Length > 0);
        Chests = [.. BoxElements.Take(member.Rewards.Length)];
        foreach (var (chest, reward) in Chests.Zip(member.Rewards))
        {
            chest.BoxType = reward.BoxType;
        }
    }
}
