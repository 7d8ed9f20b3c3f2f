using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumBattleResultRewardPopupSceneArgs(string title, ISolvaneObject reward, string infoText) : PopupSceneArgsBase(SceneNames.ColosseumBattleResultRewardPopup)
{
    public string Title => title;

    public ISolvaneObject Reward => reward;

    public string InfoText => infoText;
}

/// <summary>One reward of a battle, and where it has gone.</summary>
public sealed class ColosseumBattleResultRewardPopupScene : ShowingPopupSceneBase<ColosseumBattleResultRewardPopupSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> iconModel = new();

    [Stored]
    private TextElement _titleText = null!;

    [Stored]
    private SolvaneObjectIconPresenter _icon = null!;

    [Stored]
    private TextElement _bodyText = null!;

    [Stored]
    private TextElement _infoText = null!;

    protected override void InitializeViews() => _icon.Initialize(iconModel, SceneShared);

    protected override void Fill(ColosseumBattleResultRewardPopupSceneArgs args)
    {
        var reward = iconModel.Value = args.Reward;
        var unit = reward.ObjectCategory is ObjectCategory.Jewel or ObjectCategory.PaidJewel or ObjectCategory.Gil or ObjectCategory.RareMedal ? "" : reward.Unit;
        (_titleText.Text, _bodyText.Text, _infoText.Text) = (args.Title, $"{reward.Name}\n{reward.Num}{unit}獲得!!", args.InfoText);
        _infoText.Show(args.InfoText.Length > 0);
    }
}
