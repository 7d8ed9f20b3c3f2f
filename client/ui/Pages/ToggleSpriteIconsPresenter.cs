namespace Solvane.Quorin.Areas.Title.Presenters;

/// <summary>A row of icons of which one is on, to say which page is shown.</summary>
public sealed class ToggleSpriteIconsPresenter : SolvanePresenterBase<Unit>
{
    private ToggleSprite[] icons = [];

    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    [Stored]
    public ToggleSprite Template { get; set; } = null!;

    public ReactiveProperty<int> Length { get; } = new(0);

    /// <summary>Below 0 for none.</summary>
    public ReactiveProperty<int> SelectedIndex { get; } = new(-1);

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        Length.Skip(1).Subscribe(Fill).AddTo(LifetimeDisposables);
        SelectedIndex.Skip(1).Where(index => index < icons.Length).Subscribe(Select).AddTo(LifetimeDisposables);
    }

    private void Fill(int length)
    {
        Array.ForEach(icons, static icon => icon.SceneObject.DestroyDetached());
        icons = [.. Enumerable.Range(0, Math.Max(0, length)).Select(index => ParentPanel.AddCopy(Template.SceneObject, index).GetComponent<ToggleSprite>()!)];
        Select(-1);
    }

    private void Select(int selected)
    {
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].Enabled.Value = i == selected;
        }
    }
}
