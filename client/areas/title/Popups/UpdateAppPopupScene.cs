using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Term;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;

namespace Solvane.Quorin.Areas.Title.Scenes;

using Term = Share.Enums.Term;

/// <summary>Asks for a newer version of the game. There is no way past it.</summary>
public sealed class UpdateAppPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public TextElement ButtonText { get; set; } = null!;

    [Stored]
    public Button ToStoreButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    protected override void InitializeCore()
    {
        ButtonText.Text = Term.Title.UpdateaAppButtonTextAndroid.GetTerm();
        ToStoreButton.SubscribeClick(CanUserInput, PublisherPage.OpenAsync).AddTo(LifetimeDisposables);
    }
}
