using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to the popup that explains an object.</summary>
public class SolvaneObjectSimpleDetailPopupSceneArgs(ISolvaneObject solvaneObject) : PopupSceneArgsBase(SceneNames.SolvaneObjectSimpleDetailPopup)
{
    public ISolvaneObject SolvaneObject { get; set; } = solvaneObject;
}

/// <summary>Explains an object.</summary>
public class SolvaneObjectSimpleDetailPopupScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<ISolvaneObject?> item = new();

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override object? DefaultArg => new SolvaneObjectSimpleDetailPopupSceneArgs(SolvaneObjectBase.Create(new()
    {
        ObjectCategory = ObjectCategory.Gil,
        ObjectId = 1,
        Name = "金幣",
        Description = "錢",
        Num = 1,
    }));

    public override IObservable<Unit> PrepareAsync()
    {
        TakeArgs();
        return base.PrepareAsync();
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        TakeArgs();
        return base.AdaptAsync(stayVisible, options);
    }

    protected override void InitializeCore()
    {
        SolvaneObjectIconPresenter.Initialize(item, SceneShared);
        item.Subscribe(item => (NameText.Text, DescText.Text) = (item!.Name, item.Description)).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(OkButton);
    }

    private void TakeArgs() =>
        item.Value = (RawArg as SolvaneObjectSimpleDetailPopupSceneArgs ?? throw new ArgumentNullException("args")).SolvaneObject;
}
