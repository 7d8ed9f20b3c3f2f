/*
 * Shows a wait time with two images cut from one atlas, the base lying under the main. Initialize
 * must run first, as it reads the rows and the full width. SetWait then starts a count,
 * LightOffLast takes one light away, and both redraw through UpdateMesh, which hides the gauge at
 * zero.
 */
using Solvane.Tools.PackedSprite;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The seconds until a skill acts, as a row of ten lights. Longer waits lie over it in a second colour.</summary>
public sealed class WaitGaugeRawImage : ScriptComponent
{
    public const int GaugeAlignMax = 10;

    /// <summary>
    /// The distance from a category's first row to its second in rowNames, so it must match the
    /// number of colours there.
    /// </summary>
    private const int CategoryCount = 4;

    /// <summary>The unlit row, then the first and the second row of each category.</summary>
    private static readonly string[] rowNames =
    [
        "gauge_wait_3",
        "gauge_wait_red_1", "gauge_wait_yellow_1", "gauge_wait_blue_1", "gauge_wait_green_1",
        "gauge_wait_red_2", "gauge_wait_yellow_2", "gauge_wait_blue_2", "gauge_wait_green_2",
    ];

    private Rect[] rows = [];
    private float fullWidth;
    private int currentWaitValue = -1;
    private int skillWaitValue;
    /// <summary>
    /// From 1 to 4 in the order of the colours in rowNames, as index 0 is the unlit row.
    /// </summary>
    private int category;

    [Stored]
    private RawImage _rawImageBase = null!;

    [Stored]
    private RawImage _rawImageMain = null!;

    [Stored]
    private SpriteAtlas _waitGauges = null!;

    public void Initialize()
    {
        rows = [.. rowNames.Select(name => _waitGauges.GetSprite(name)!.UvRect)];
        _rawImageBase.Texture = _rawImageMain.Texture = _waitGauges.Texture;
        // Read before the first UpdateQuad, which narrows this same image.
        fullWidth = ((RectTransform)_rawImageBase.Transform).Rect.Width;
        UpdateMesh();
    }

    public void SetWait(int skillWaitValue, int category)
    {
        (this.skillWaitValue, currentWaitValue, this.category) = (skillWaitValue, skillWaitValue, category);
        UpdateMesh();
    }

    public void LightOffLast()
    {
        if (currentWaitValue > 0)
        {
            currentWaitValue--;
        }

        UpdateMesh();
    }

    public void UpdateMesh()
    {
        SceneObject.SetActive(currentWaitValue != 0 && skillWaitValue > 0);
        if (!SceneObject.ActiveSelf)
        {
            return;
        }

        // A wait of 13 in category 2 shows row 2 in full with 3 lights of row 6 over it. At 10
        // left, the base turns to the unlit row and row 2 lies over it in full.
        var overflows = currentWaitValue > GaugeAlignMax;
        UpdateQuad(_rawImageBase, rows[overflows ? category : 0], skillWaitValue);
        UpdateQuad(_rawImageMain, rows[overflows ? category + CategoryCount : category], currentWaitValue - (overflows ? GaugeAlignMax : 0));
    }

    /// <summary>Cuts the row after so many lights.</summary>
    private void UpdateQuad(RawImage targetImage, Rect row, int count)
    {
        // More than ten lights count as a full row, so waits of 20 and above look the same.
        var share = Math.Min(count, GaugeAlignMax) / (float)GaugeAlignMax;
        ((RectTransform)targetImage.Transform).SetSizeWithCurrentAnchors(horizontal: true, share * fullWidth);
        // Picture and texture are cut by the same share, so the lights keep their width.
        targetImage.UvRect = row with { Width = share * row.Width };
    }
}
