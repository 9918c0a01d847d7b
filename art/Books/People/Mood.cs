/*
 * Names the moods that Person paints and Portrait turns into skins.
 */
namespace Hushery.Art.Books;

internal enum Mood { Calm, Worried, Glad }
