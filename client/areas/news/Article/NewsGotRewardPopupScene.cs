using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.News.Scenes;

/// <summary>Shows what the player got for reading a news.</summary>
public sealed class NewsGotRewardPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public SolvaneObjectIconPresenter ObjectIcon { get; set; } = null!;

    [Stored]
    public TextElement ObjectText { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    protected override void InitializeCore()
    {
        var reward = ((NewsGotRewardPopupSceneArgs)RawArg!).NewsRewardMasterResponse;
        var thing = SolvaneObjectBase.Create(new() { ObjectCategory = reward.ObjectCategory, ObjectId = reward.ObjectId, Num = reward.Num });
        ObjectIcon.IsShowNum = false;
        ObjectIcon.Initialize(new ReactiveProperty<ISolvaneObject?>(thing), SceneShared);
        ObjectText.Text = $"{thing.Name}×{reward.Num}";
        RegisterAsDefaultCancelButton(Button, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default));
    }
}
