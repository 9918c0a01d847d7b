// A camera's picture on transparent ground. There the colours are already weighted by their alpha.

vec4 shade()
{
    vec4 pixel = texture(_MainTex, uv);
    return vec4(pixel.rgb / max(pixel.a, 0.0001), pixel.a) * color;
}
