namespace Solvane.Quorin.Areas.Book.Presenters.CharacterBook;

/// <summary>A star that is lit when something is reached.</summary>
public sealed class BookUnitStarSpriteSelector : TalmetBehaviour
{
    [Stored]
    private bool isClear;

    [Stored]
    public ImagePanel IconImage { get; set; } = null!;

    [Stored]
    public Sprite ClearSprite { get; set; } = null!;

    [Stored]
    public Sprite NonClearSprite { get; set; } = null!;

    public void SetImage(bool isLit) => IconImage.Sprite = isLit ? ClearSprite : NonClearSprite;

    public void UpdateIsClear(bool isLit) => SetImage(isClear = isLit);

    protected override void OnInitialize() => SetImage(isClear);
}
