using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>Puts things from assets on a layer.</summary>
public static class StageLayerExtensions
{
    extension(StageLayer layer)
    {
        public IObservable<SpineStagePlacementObject> CreateSpineObjectAsync(string name, QuorinDynamicAsset<SkeletonData> asset, bool noWait)
        {
            var model = layer.StageService.ScriptingSpineBaseModel.SceneObject.Copy(layer.Transform).GetComponent<ScriptingSpineModel>()!;
            return model.Initialize(asset).SelectMany(_ => SpineStagePlacementObject.CreateFromInstanceAsync(layer, name, model, noWait));
        }

        /// <summary>Doesn't wait for the picture.</summary>
        public IObservable<SpriteStagePlacementObject> CreateSpriteImageObjectAsync(string name, QuorinDynamicAsset<Sprite> asset) =>
            SpriteStagePlacementObject.CreateAsync(layer, name).Do(placed => placed.Show(asset.LoadAsync()));

        public IObservable<SpriteStagePlacementObject> CreateSpriteImageObjectAsync(string name, Sprite? sprite) =>
            SpriteStagePlacementObject.CreateAsync(layer, name).Do(placed => placed.SpriteRenderer.Sprite = sprite);

        /// <summary>A picture of its own size that stands on the lower edge of a canvas.</summary>
        public IObservable<UIStagePlacementObject> CreateImageObjectAsync(string name, QuorinDynamicAsset<Sprite> asset) =>
            UIStagePlacementObject.CreateAsync(layer, name).Do(placed =>
            {
                var image = placed.SceneObject.AddComponent<Image>();
                image.PreserveAspect = true;
                image.RectTransform.Pivot = image.RectTransform.AnchorMin = image.RectTransform.AnchorMax = new(0.5f, 0);
                asset.LoadAsync().Subscribe(sprite =>
                {
                    image.Sprite = sprite;
                    image.SetNativeSize();
                }).AddTo(placed);
            });
    }
}
