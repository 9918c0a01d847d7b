/*
 * Checks that a sprite and its texture are destroyed by a sweep of RefCountMgr and not by the
 * release of their holder.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Content.UiAssets;

public class RefCountTests : CoreTest
{
    [Fact]
    public void APictureGoesWithItsTextureAtTheFirstSweepThatFindsNoHolder()
    {
        var texture = new Texture(2, 2);
        var sprite = Sprite.FromTexture(texture);
        var holder = SpriteRefCount.Create(sprite);

        // The Retain comes before the sweep and saves the picture. Later two releases in a row
        // still leave it in place until DestroyPending runs.
        holder.Release();
        holder.Retain();
        RefCountMgr.Instance.DestroyPending();
        holder.Release();
        holder.Release();
        Assert.True(holder.Get<Sprite>().Exists());

        RefCountMgr.Instance.DestroyPending();
        Assert.False(sprite.Exists() || texture.Exists());
        Assert.Null(holder.GetObject());
    }
}
