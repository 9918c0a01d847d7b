vec4 shade()
{
    vec4 pixel = texture(_MainTex, uv) * color;
    return vec4(grey(pixel.rgb), pixel.a);
}
