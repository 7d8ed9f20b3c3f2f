/*
 * Builds the open list of a dropdown and takes it down again. The constructor copies the owner's
 * template beside it, stretches a clear button over the root canvas one sorting step lower, and
 * fills the copy with a toggle for each option. A press on a toggle sets the owner's value and
 * hides the list, and a press on the clear button only hides it. Both go through the owner's Hide,
 * which calls Close and drops this object, so an instance serves for one opening.
 */
namespace Engine;

/// <summary>The open list of a dropdown, over everything else on its canvas. A press beside it closes it.</summary>
internal sealed class DropdownList
{
    private const int Order = 30000;

    private readonly Dropdown owner;
    private readonly SceneObject frame;
    private readonly SceneObject shield;

    /// <summary>
    /// Needs a living template, which the owner's Show checks before it comes here.
    /// </summary>
    public DropdownList(Dropdown owner)
    {
        this.owner = owner;
        // The template is inactive by now, so inactive toggles must be searched too.
        var item = owner.Template!.GetComponentInChildren<Toggle>(includeInactive: true)
            ?? throw new InvalidOperationException($"The template of {owner} has no toggle for its options.");
        frame = owner.Template!.SceneObject.Copy(owner.Template.Parent);
        frame.Name = "Dropdown List";
        frame.SetActive(true);
        Raise(frame, Order);
        // Fill compares the frame with the shield to see whether it leaves the screen, so the
        // shield must exist first.
        shield = CreateShield();
        Fill(Counterpart(item, owner.Template, frame.Transform)!);
    }

    public void Close()
    {
        EngineObject.Destroy(frame);
        EngineObject.Destroy(shield);
        frame.SetActive(false);
        shield.SetActive(false);
    }

    /// <summary>The counterpart of a component, in a copy of the object that holds it.</summary>
    private static T? Counterpart<T>(T? original, Component from, Component to)
        where T : Component
    {
        // A copy holds its components in the same order, so the position found in one is valid in
        // the other. A missing component, or one outside the searched object, gives -1 and so
        // null.
        var place = original is null ? -1 : Array.IndexOf(from.GetComponentsInChildren<T>(includeInactive: true), original);
        return place < 0 ? null : to.GetComponentsInChildren<T>(includeInactive: true)[place];
    }

    private void Raise(SceneObject item, int order)
    {
        var around = owner.GetComponentInParent<Canvas>();
        var canvas = item.GetOrAddComponent<Canvas>();
        canvas.OverrideSorting = true;
        // Staying on the sorting layer of the dropdown's own canvas lets the order alone decide
        // what is on top.
        canvas.SortingLayerId = around?.Sorting.SortingLayerId ?? SortingLayers.Default;
        canvas.SortingOrder = order;
        item.GetOrAddComponent<GraphicRaycaster>();
    }

    private SceneObject CreateShield()
    {
        var item = new SceneObject("Dropdown Shield", typeof(Image), typeof(Button));
        item.Transform.SetParent(owner.GetComponentInParent<Canvas>()?.RootCanvas.Transform, keepWorldPlace: false);
        ((RectTransform)item.Transform).Place(Vector2.Zero, Vector2.One, new(0.5f), Vector2.Zero, Vector2.Zero);
        item.GetComponent<Image>()!.Color = Color.Clear;
        item.GetComponent<Button>()!.OnClick.Add(owner.Hide);
        Raise(item, Order - 1);
        return item;
    }

    /// <summary>Repeats the item downwards. A frame with room to spare shrinks, and one that would leave the screen opens upwards.</summary>
    private void Fill(Toggle item)
    {
        var (label, picture) = (Counterpart(owner.ItemText, owner.Template!, frame.Transform), Counterpart(owner.ItemImage, owner.Template!, frame.Transform));
        var height = item.RectTransform.Size.Y;
        for (var i = 0; i < owner.Options.Count; i++)
        {
            // Row i moves down by i heights: with a height of 20 the rows stand at 0, -20 and -40
            // from the item.
            var row = item.Copy(item.Transform.Parent);
            row.RectTransform.AnchoredPosition -= new Vector2(0, i * height);
            Describe(row, i, Counterpart(label, item, row), Counterpart(picture, item, row));
        }

        var content = (RectTransform)item.Transform.Parent!;
        var rectangle = (RectTransform)frame.Transform;
        // The gap between the tops of frame and item, taken before the resizing below can move
        // either.
        var margin = rectangle.Rect.Max.Y - rectangle.InverseTransformPoint(item.Transform.TransformPoint(new(0, item.RectTransform.Rect.Max.Y, 0))).Y;
        content.SetSizeWithCurrentAnchors(horizontal: false, content.Size.Y + ((owner.Options.Count - 1) * height));
        // With rows of 20 and a margin of 5, three options need 70, so a frame of 150 shrinks to
        // 70. Ten need 210, and it stays at 150.
        rectangle.SetSizeWithCurrentAnchors(horizontal: false, Math.Min(rectangle.Size.Y, (owner.Options.Count * height) + (2 * margin)));
        item.SceneObject.SetActive(false);
        if (rectangle.WorldBox.Y < ((RectTransform)shield.Transform).WorldBox.Y)
        {
            OpenUpwards(rectangle);
        }
    }

    private static void OpenUpwards(RectTransform rectangle)
    {
        // Mirrors the placement at the middle height of the parent: anchor 0, pivot 1 and offset
        // -2 become anchor 1, pivot 0 and offset 2. The size stays.
        rectangle.Place(
            Flip(rectangle.AnchorMin), Flip(rectangle.AnchorMax), Flip(rectangle.Pivot), rectangle.AnchoredPosition * new Vector2(1, -1), rectangle.SizeDelta);

        static Vector2 Flip(Vector2 fraction) => fraction with { Y = 1 - fraction.Y };
    }

    private void Describe(Toggle row, int number, Text? label, Image? picture)
    {
        var option = owner.Options[number];
        row.Name = $"Item {number}: {option.Text}";
        row.SceneObject.SetActive(true);
        // Set before the listener is added, or marking the present choice would count as choosing
        // it and close the list.
        row.IsOn = number == owner.Value;
        // The toggle's new state is ignored, so pressing the row that is already on also closes
        // the list; the value then stays and its event isn't raised.
        row.OnValueChanged.Add(_ => Choose(number));
        if (label is not null)
        {
            label.text = option.Text;
        }

        if (picture is not null)
        {
            picture.Sprite = option.Image;
            picture.enabled = option.Image is not null;
        }
    }

    private void Choose(int number)
    {
        owner.Value = number;
        owner.Hide();
    }
}
