using Talmet.Quorin.Asset;

namespace Client.Tests;

internal sealed class BrokenPictures : AssetLoaderHandler
{
    public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
        where T : class => Observable.Throw<T?>(new IOException("The disk is full."));
}
