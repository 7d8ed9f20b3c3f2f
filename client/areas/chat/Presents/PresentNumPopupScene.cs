/*
 * Asks how many of the chosen material to give. Open shows the material, the stock and what the
 * recipient can still take, and sets the range of the number input from them. Confirm writes the
 * number to the shared PresentSendInfo and opens the confirmation; Cancel leads back.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Asks how many of a material to give.</summary>
public sealed class PresentNumPopupScene : QuestionPopupSceneBase<Unit>
{
    private const int MostAtOnce = 99;

    private readonly ReactiveProperty<ISolvaneObject?> material = new();

    [Stored]
    public InputVariableDigitNumPresetnter InputVariableDigitNumPresetnter { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement HasNum { get; set; } = null!;

    [Stored]
    public TextElement CanRecieveNumText { get; set; } = null!;

    private PresentSendInfo Model => ((PresentNumPopupSceneArgs)RawArg!).Model;

    /// <summary>
    /// The upper limit is the least of stock, room at the recipient and 99, but at least 1. With
    /// 250 in stock and room for 120 it is 99; with 5 and 30 it is 5. With room for 0 it is still
    /// 1, but Open then turns the OK button off.
    /// </summary>
    private InputVariableDigitNumPresetnterArgs Range => new(
        0, Math.Clamp(Math.Min(Model.Material.Num, Model.CanRecieveNum), 1, MostAtOnce), 1, "", Term.Shared.CategoryAccessoryMaterialUnit.GetTerm(), minDigit: 2);

    protected override void Open()
    {
        material.Value = SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.AccessoryMaterial, ObjectId = Model.Material.ObjectId });
        (NameText.Text, HasNum.Text) = (Model.Material.Name, $"{Model.Material.Num}");
        CanRecieveNumText.Text = Term.Chat.PresentCanRecieveNum.GetTermFormat(Model.RecipientName, Model.CanRecieveNum);
        (InputVariableDigitNumPresetnter.Setting.Value, OkButton.Interactable) = (Range, Model.CanRecieveNum > 0);
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Icon.Initialize(material, SceneShared);
        // A small range to begin with; Open replaces it through Setting once the material's
        // figures are read.
        InputVariableDigitNumPresetnter.Initialize(new(0, 1, 1, "", ""), SceneShared);
    }

    /// <summary>
    /// The number must be in the model before the next popup opens, as its question quotes Num.
    /// </summary>
    protected override IObservable<Unit> Confirm()
    {
        Model.Num.Value = InputVariableDigitNumPresetnter.CurrentNum.Value;
        return Model.PopupConfirm();
    }

    protected override IObservable<Unit> Cancel() => Model.NavigateBack();
}
