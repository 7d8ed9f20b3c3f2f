using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaItemGetSceneArgs(ISolvaneObject solvaneObject) : PopupSceneArgsBase(SceneNames.GachaItemGet)
{
    public ISolvaneObject SolvaneObject => solvaneObject;
}

/// <summary>Names one thing that a draw has brought.</summary>
public sealed class GachaItemGetScene : ShowingPopupSceneBase<GachaItemGetSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> item = new();

    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    [Stored]
    public TextElement Description { get; set; } = null!;

    protected override void InitializeViews() => Icon.Initialize(item, SceneShared);

    protected override void Fill(GachaItemGetSceneArgs args)
    {
        item.Value = args.SolvaneObject;
        ItemName.Text = args.SolvaneObject.NameWithNumText + Term.Gacha.EndOfGetItemSentence.GetTerm();
        Description.Text = args.SolvaneObject.Description;
    }
}
