using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to the popup that explains an object.</summary>
public class SolvaneObjectSimpleDetailPopupSceneArgs(ISolvaneObject solvaneObject) : PopupSceneArgsBase(SceneNames.SolvaneObjectSimpleDetailPopup)
{
    public ISolvaneObject SolvaneObject { get; set; } = solvaneObject;
}

/// <summary>Explains an object.</summary>
public class SolvaneObjectSimpleDetailPopupScene : ArgumentPopupSceneBase<SolvaneObjectSimpleDetailPopupSceneArgs>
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

    protected override void InitializeCore()
    {
        SolvaneObjectIconPresenter.Initialize(item, SceneShared);
        RegisterAsDefaultCancelButton(OkButton);
    }

    protected override void Fill(SolvaneObjectSimpleDetailPopupSceneArgs args)
    {
        var thing = args.SolvaneObject;
        (item.Value, NameText.Text, DescText.Text) = (thing, thing.Name, thing.Description);
    }
}
