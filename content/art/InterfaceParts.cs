// Draws the white shapes that forms tint and stretch:
//   dotnet run content/art/InterfaceParts.cs content/UI/Common/Parts.png
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux.NoDependencies

using SkiaSharp;

using var surface = SKSurface.Create(new SKImageInfo(256, 128));
var canvas = surface.Canvas;
using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
using var soft = new SKPaint { Color = SKColors.White.WithAlpha(150), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9) };

// With a radius of 28 on 76 pixels, 20 straight pixels remain in the middle to be stretched.
canvas.DrawRoundRect(2, 2, 76, 76, 28, 28, white);          // panel
canvas.DrawRoundRect(82, 2, 44, 44, 20, 20, white);         // button
canvas.DrawRoundRect(82, 50, 20, 20, 10, 10, white);        // bar
// Leaves 22 pixels to the top, right and bottom edges, and 24 to the button, for the blur to fade
// in.
canvas.DrawRoundRect(150, 22, 84, 84, 28, 28, soft);        // soft

using var image = surface.Snapshot();
using var data = image.Encode(SKEncodedImageFormat.Png, 100);
// The full path comes first, because a bare file name has no folder part and CreateDirectory
// refuses an empty one.
Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(args[0]))!);
File.WriteAllBytes(args[0], data.ToArray());
