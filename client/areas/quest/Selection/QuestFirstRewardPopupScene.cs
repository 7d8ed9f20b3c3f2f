using System.Collections;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestFirstRewardPopupSceneArgs(ISolvaneObject item) : PopupSceneArgsBase(SceneNames.QuestFirstRewardPopup)
{
    public ISolvaneObject Item => item;
}

/// <summary>What the first clear of a quest has brought.</summary>
public sealed class QuestFirstRewardPopupScene : ArgumentPopupSceneBase<QuestFirstRewardPopupSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> item = new();

    [Stored]
    public SolvaneObjectIconPresenter Item { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        Item.Initialize(item, SceneShared);
        RegisterAsDefaultCancelButton(OkButton);
    }

    protected override void Fill(QuestFirstRewardPopupSceneArgs args) => (item.Value, NameText.Text) = (args.Item, args.Item.NameWithNumText);
}

public static class QuestFirstRewardPopup
{
    /// <summary>Shows the rewards one after another.</summary>
    public static IEnumerator PopupFirstRewards(ISolvaneObject[]? rewards)
    {
        foreach (var reward in rewards ?? [])
        {
            yield return NavigationService.Current.ShowPopupAsync(new QuestFirstRewardPopupSceneArgs(reward)).ToWait();
        }
    }
}
